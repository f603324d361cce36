namespace Gloamfield.Client.Framework;

/// <summary>The backdrop of a battle.</summary>
public sealed class ArtBattleScene : ArtScene;
