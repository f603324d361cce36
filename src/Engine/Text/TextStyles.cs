using Gloamfield.Engine.Templates;

namespace Gloamfield.Engine.Text;

/// <summary>The styles that content asks for by name, as content/Fonts/Styles.xml lists them.</summary>
public sealed class TextStyles : DataAsset
{
    public List<TextStyle> Styles = [];
}
