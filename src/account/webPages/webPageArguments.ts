export {};

/** The label of the running update without its first letter; "store" or nothing without an update. */
type Versioned = { codePushBundleVersion?: string };

declare module '@/navigation/screenArguments' {
  interface ScreenArguments {
    AutoChargeWebView: {
      url: string;
      /** Runs once the screen has gone. */
      onClose?: () => void;
    };
    Benefits: Record<never, never>;
    FactSheetList: Versioned;
    InvoiceList: Versioned;
    MyProfile: Versioned;
    Preferred: Record<never, never>;
    RegistrationWebView: { url: string; onBack: () => void };
  }
}
