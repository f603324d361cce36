/*
 * Checks which scale letters are drawn for while a text grows, feeding Sharpness one scale per
 * step.
 */
using Gloamfield.Engine.Text;

namespace Gloamfield.Engine.Tests.Text;

public sealed class SharpnessTests
{
    private const float View = 0.75f;

    [Theory]
    [InlineData(0, View)] // it has waited for its turn to pop up
    [InlineData(2, 2)]
    public void A_text_that_begins_to_grow_is_stretched_from_letters_of_a_readable_size(float restedAt, float drawnFor)
    {
        var sharpness = new Sharpness();
        // Ten equal steps let it settle; growth to restedAt + 0.9 must then leave the drawn scale
        // constant.
        for (var step = 0; step < 10; step++)
            sharpness.Follow(restedAt, View);
        Assert.Equal(restedAt, sharpness.Scale);

        for (var step = 1; step < 10; step++)
        {
            sharpness.Follow(restedAt + step / 10f, View);
            Assert.Equal(drawnFor, sharpness.Scale);
        }
    }
}
