namespace Gloamfield.Client.Framework;

/// <summary>Where the kinds of shipped data lie.</summary>
public static class Definition
{
    public static class DataIndexPath
    {
        public enum eDataPath { Sound, Config, Localization, Tables, TableReference, CodeReferencePrefab }

        private const string Root = "Assets/Data/Index/";

        /// <summary>The asset name of a file, or of the folder itself when no file is given.</summary>
        public static string RuntimeDirectory(eDataPath kind, string fileName = "") =>
            $"{Root}{kind}/{fileName.Replace('\\', '/')}".TrimEnd('/');

        /// <summary>The current language's dictionary.</summary>
        public static string RuntimeLocalization() => Dictionary(ClientEntry.Localization.Language);

        public static string Dictionary(Language language) => $"{Root}Localization/{language}/Dictionaries/Default.txt";
    }

    public static class UI
    {
        /// <summary>Screens lie in groups: whatever is in "Top" covers all of "Normal".</summary>
        public static class GroupName
        {
            public const string Normal = "Normal";
            public const string Top = "Top";
            public const string System = "System";
        }
    }
}
