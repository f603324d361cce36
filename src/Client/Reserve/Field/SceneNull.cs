using Gloamfield.Client.Framework;

namespace Gloamfield.Client.Reserve.Field;

/// <summary>A scene with nothing in it.</summary>
public sealed class SceneNull : LogicSceneBase<SceneNull>;
