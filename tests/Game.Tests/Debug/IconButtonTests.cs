/*
 * Builds cheat buttons on bare panels, clicks them and reads back the colours of icon, image and
 * outline, then checks which pixel marks are chosen for a button's size. The state of a button
 * lives in a test's own locals: toggle writes them, and isOn and deep are asked for them again at
 * a repaint.
 */
using Tarnwel;

namespace Game.Tests.Debug;

public class IconButtonTests
{
    static readonly Color TINT = new(1, 0, 0);

    /// <summary>A button is tinted while off, lit while on, and lit in a third colour while "deep" is true, on or off.</summary>
    [Fact]
    public void AButtonWearsTheColoursOfItsState()
    {
        bool on = false, deep = false;
        var inks = new List<Color>();
        // The icon callback notes the ink of each painting, so the list also counts them: off
        // gives TINT, the first click ACCENT, and the second, which switches off while deep is
        // true, DEEP.
        var face = CheatIcons.Button(new("panel"), pos: default, size: 17, icon: (_, ink) => inks.Add(ink),
            toggle: () => on = !on, isOn: () => on, tip: "", deep: () => deep, tint: TINT);
        face.Get<Button>().Click();
        deep = true;
        face.Get<Button>().Click();
        Assert.Equal([TINT, CheatIcons.ACCENT, CheatIcons.DEEP], inks);
        Assert.Equal((CheatIcons.DEEP_BG, CheatIcons.DEEP), (face.Get<Image>().Color, face.Get<Outline>().Color));
        Assert.Same(face, CheatIcons.Pressed);
    }

    [Fact]
    public void OneOfAFamilyGoesOutAsAnotherIsLit()
    {
        int chosen = 0;
        var (panel, family) = (new UiObject("panel"), new List<Action>());
        UiObject[] faces = [.. Enumerable.Range(0, 3).Select(i =>
            CheatIcons.Button(panel, pos: default, size: 17, CheatIcons.Arrow(i), toggle: () => chosen = i, isOn: () => chosen == i,
                tip: "", family: family))];
        // Button 0 was lit from the start. It can go dark only if this click also repaints the
        // others in the shared family list.
        faces[2].Get<Button>().Click();
        Assert.Equal([CheatIcons.PANEL, CheatIcons.PANEL, CheatIcons.ON_BG], faces.Select(face => face.Get<Image>().Color));
    }

    [Theory]
    [InlineData(17, 15, 1)]
    [InlineData(23, 23, 1)]
    [InlineData(30, 30, 1)]
    [InlineData(35, 35, 1)]
    [InlineData(46, 23, 2)]
    [InlineData(60, 30, 2)]
    [InlineData(69, 23, 3)]
    [InlineData(70, 35, 2)]
    public void AMarkFillsItsButtonInWholePixels(float button, float width, int times)
    {
        // Width times k must fit the button, and the fullest fit wins over the larger k: for 70,
        // 35 × 2 = 70 beats 23 × 3 = 69.
        var set = CheatIcons.PickMarks(button, out int k);
        Assert.Equal((width, times), (set.Width, k));
    }

    [Theory]
    [InlineData("1.5", 13)]
    [InlineData("20", 13)]
    [InlineData("x", 0)]
    public void APointStandsCloseToItsDigit(string number, int width)
    {
        // "1.5" is as wide as the two digits of "20". An unknown character gives no width, and
        // then there is no sprite.
        var rows = CheatIcons.PickMarks(23, out _).Number(number);
        Assert.All(rows, row => Assert.Equal(width, row.Length));
        Assert.Equal(width == 0, CheatIcons.PixelSprite(rows) == null);
    }
}
