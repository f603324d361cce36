namespace Gloamfield.Client.Framework;

/// <summary>A scene with nothing in it.</summary>
public sealed class SceneNull : LogicSceneBase<SceneNull>;
