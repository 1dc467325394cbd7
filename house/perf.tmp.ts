import { execute, parse } from 'graphql';
import { createHouse } from './house';
import { customerSchema } from './graphql/schemas';
import { AuctionQuery } from '../src/api/auction';
const house = createHouse();
const doc = AuctionQuery.query;
for (const id of ['l10404','l10415','n10401']) for (let i=0;i<3;i++) {
 const t=performance.now();
 const r:any = execute({schema:customerSchema,document:doc,variableValues:{auctionId:id},contextValue:{house,viewer:house.store.clients.get('arden'),origin:'http://x'}});
 const t1=performance.now(); const text=JSON.stringify(r); 
 console.log(id,(t1-t).toFixed(),'ms execute',(performance.now()-t1).toFixed(),'ms json',(text.length/1e6).toFixed(1),'MB', r.errors?.slice(0,2), r.data?.auction?.lots.length);
}
