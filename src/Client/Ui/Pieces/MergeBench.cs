namespace Gloamfield.Client.Ui;

/// <summary>A main thing and its materials below what they become. Its screen fills the cells and listens to them.</summary>
public sealed class MergeBench : UiPart
{
    public ItemCommonPrefab result = null!;
    public ItemCommonPrefab main = null!;
    public ItemCommonPrefab[] materials = [];
    public SceneObject plus = null!;

    /// <summary>Light behind the result: all is there.</summary>
    public SceneObject ready = null!;

    /// <summary>Empties all cells.</summary>
    /// <param name="materialCount">How many materials are asked for.</param>
    public void Clear(int materialCount = 2)
    {
        result.ShowEmpty(Stage.Pictures.Find("icons/sparkles"));
        main.ShowEmpty();
        ready.Active = false;
        plus.Active = materialCount > 0;
        for (var i = 0; i < materials.Length; i++)
        {
            materials[i].ShowEmpty();
            materials[i].Object.Active = i < materialCount;
        }
    }
}
