namespace Gloamfield.Client.Screens.Hub;

/// <summary>The frame for a word to the makers. Nothing opens it, and all it does is close.</summary>
public sealed class UIFeedBack : UIDisplay;
