/*
 * Loads a retail item by its id and shows one of three bodies under a fixed header: a skeleton
 * while loading, the content once there is an item, or NoItem. The header stays mounted through
 * all of them, so going back is possible at any stage. Saving needs only the id, while sharing
 * needs the loaded item. NoItem reports what went wrong and offers another try only after a failed
 * request.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { ShareEventScreenTypes } from '@/analytics/enums';
import { followOrigin } from '@/analytics/labels';
import { RetailItemQuery } from '@/api/retailItem';
import { ColorPalette } from '@/core/colors';
import { logException, Severity } from '@/core/errors/errorReporting';
import { configuration } from '@/core/settings/configuration';
import { useQuickSave } from '@/following/useQuickSave';
import { StringConstants } from '@/localisation/stringConstants';
import { pop } from '@/navigation/commands';
import type { ScreenProps } from '@/navigation/screenArguments';
import { clientApiContext, useOperation } from '@/session/graphqlClient';
import { AlertCircleIcon } from '@/ui/icons';
import { SafeAreaContainer } from '@/ui/SafeAreaContainer';
import { ScreenEmptyTab } from '@/ui/ScreenEmptyTab';
import { CENTERED_SCREEN_HEIGHT } from '@/utils';
import { PDPHeader } from './PDPHeader';
import { ProductDetailContent } from './ProductDetailContent';
import { ProductDetailScreenSkeleton } from './ProductDetailScreenSkeleton';
import { shareItem } from './shareItem';

/**
 * Merges this screen into the shared ScreenArguments interface, from which ScreenProps takes the
 * type of retailItemId by the screen's name.
 */
declare module '@/navigation/screenArguments' {
  interface ScreenArguments {
    /** Without an item, a sample is shown. */
    ProductDetailScreen: { retailItemId?: string };
  }
}

/** The page of an item of the shop. */
export function ProductDetailScreen({
  componentId,
  retailItemId = configuration.sampleRetailItem,
}: ScreenProps<'ProductDetailScreen'>) {
  const answer = useOperation(
    RetailItemQuery,
    { id: retailItemId },
    { context: clientApiContext, autoRetry: true },
  );
  // Undefined while loading, after a failure, and also when the request succeeds but the answer
  // holds no item. That last case shows NoItem without a retry button.
  const item = answer.state === 'ready' ? answer.data.retailItem : undefined;
  const { isSaved = false, toggleSave } = useQuickSave({
    id: retailItemId,
    saveableType: 'RetailItem',
    origin: followOrigin.ProductDetail,
  });
  // The header offers this from the start, so a press before the item has arrived must do nothing.
  const share = () => {
    if (!item) return;
    // The promise is not awaited by the header, so a failure has to be caught here or it would end
    // as an unhandled rejection.
    shareItem('RetailItem', item.slug, ShareEventScreenTypes.PDP).catch((error: unknown) =>
      logException({
        error,
        errorMessage: 'Failed to share product',
        metadata: { level: Severity.Info },
      }),
    );
  };
  return (
    <SafeAreaContainer testID="ProductDetailScreenComponent" style={styles.screen}>
      <PDPHeader
        onNavigateBack={() => void pop(componentId)}
        isSaved={isSaved}
        onToggleSave={toggleSave}
        onShare={share}
        isError={answer.state === 'failed'}
      />
      {answer.state === 'loading' ? (
        <ProductDetailScreenSkeleton />
      ) : item ? (
        <ProductDetailContent retailItem={item} />
      ) : (
        <NoItem
          retailItemId={retailItemId}
          {...(answer.state === 'failed' && { error: answer.error, onRetry: answer.reload })}
        />
      )}
    </SafeAreaContainer>
  );
}

/**
 * With no error given, the request itself went well and the default error stands for the unknown
 * id.
 */
type NoItemProps = {
  retailItemId: string;
  error?: Error;
  /** Where another try can help. */
  onRetry?: () => void;
};

/** Stands in place of an item that the house doesn't know or couldn't tell of. */
function NoItem({
  retailItemId,
  error = new Error('There is no such retail item'),
  onRetry,
}: NoItemProps) {
  const { height } = useWindowDimensions();
  // An effect event reads the current error and id without being a dependency. The default error
  // is a new object on every render, so listing it as a dependency would log again each time.
  const report = useEffectEvent(() =>
    logException({
      error,
      metadata: { level: Severity.Info, contexts: { info: { retailItemId } } },
    }),
  );
  // Once for each showing.
  useEffect(() => report(), []);
  // Without onRetry the buttonProps are undefined.
  return (
    <ScreenEmptyTab
      image={<AlertCircleIcon />}
      title={StringConstants.notifyMeSomethingWentWrong()}
      description={StringConstants.pageDoesNotExist()}
      buttonProps={onRetry && { buttonText: StringConstants.retry(), onPress: onRetry }}
      additionalContainerStyles={{ height: height - (CENTERED_SCREEN_HEIGHT - 50) + 56 }}
    />
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: ColorPalette.white } });
