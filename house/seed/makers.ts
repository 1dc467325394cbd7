/** Artists, makers and estates of the house's world, by trade. All of them are invented. */
export const makers = {
  painters: [
    'Elsbeth Marrowgate',
    'Anselm Drieborg',
    'Odile Varenquist',
    'Tomaso Belriguardi',
    'Iver Stennholt',
    'Maud Ellerwhite',
    'Casimir Ostrogalt',
    'Linnea Havsdotter-Rask',
    'Benedek Farkasleveld',
    'Inês Quintarelo',
    'Saskia Vrouwenhart',
    'Lucan Threlfell',
    'Paloma Errazurizaga',
    'Rosalind Thackwray',
  ],
  contemporary: [
    'Jun Hayazakura',
    'Wilhelmina Oduyale',
    'Ottoline Creswick-Vane',
    'Rafe Lindqvarn',
    'Noor Al-Safiyari',
    'Teodor Blaskovar',
    'Imani Wetherspoke',
    'Ciarán Dunmallet',
    'Mirela Sandovici',
    'Ezequiel Montrubio',
  ],
  photographers: ['Agnes Pellworth', 'Dov Kestenblum', 'Hollis Marchbanke', 'Yuki Tanemori-Voss'],
  inkPainters: ['Xu Yanlou', 'Qiao Tingbai', 'The Hermit of Reed Island', 'Ruan Suchen'],
  designers: [
    'Aksel Brandtmyr',
    'Giulia Ferraboschi',
    'Corentin Lavaudrey',
    'Ilse Hammerstrand',
    'Atelier Noirmont',
  ],
  cabinetmakers: ['Thomas Wexcombe', 'Gillray & Stoane', 'Jean-Étienne Crossard'],
  jewellers: ['Maison Auberval', 'Tessaire & Fils', 'Lorimer Quayle', 'Santacolomba'],
  watchmakers: ['Orvane', 'Halmgren', 'Monteval Frères', 'Kestrel & Dunmore', 'Aurivelle'],
  silversmiths: ['Josiah Penhallick', 'Hester Dunnaway', 'Lindgaard & Søn'],
  potters: ['Manufacture de Saint-Orens', 'Wellbrook Pottery', 'Hohenried Porcelain'],
  sculptors: ['Aurelio Castelvini', 'Margit Oxenholm', 'Théodore Grandvallois'],
  luthiers: ['Aldo Ferrisanti', 'Giovanni Maria Trabucchini', 'Étienne Vauquelard'],
  clockmakers: ['Daniel Thorogate', 'Nicolas Perrachon', 'Septimus Whinfell'],
  estates: [
    'Château Belormeaux',
    'Domaine de Sourdeval-Aubigné',
    'Clos Saint-Avrillon',
    'Tenuta Valdirosano',
    'Quinta do Arvoredal',
  ],
  publishers: ['Voss & Merrigold, London', 'Imprimerie Castagnol, Paris'],
  teams: ['Harbor City Comets', 'Lakeshore Herons', 'Tucson Meridians'],
} as const;

export type Trade = keyof typeof makers;

const everyone: readonly string[] = Object.values(makers).flat();

/** A maker's number, by which creators are ordered and followed. */
export const makerId = (name: string) => 1001 + everyone.indexOf(name);
