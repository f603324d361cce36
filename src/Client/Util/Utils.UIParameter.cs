namespace Gloamfield.Client.Util;

public static partial class Utils
{
    /// <summary>What screens are opened with, each under the name of its screen.</summary>
    public static partial class UIParameter
    {
        public class UIMessageBox
        {
            public Action? OnOkEvent;
            public Action? OnCancelEvent;
            public string title = "";
            public string content = "";

            /// <summary>"OK" unless given, as "Cancel" for the other button.</summary>
            public string? okLabel;

            public string? cancelLabel;

            /// <summary>The texts are keys.</summary>
            public bool language;

            public bool onlyOK;

            /// <summary>The first button shows that a film comes instead of its text.</summary>
            public bool isAds;
        }
    }
}
