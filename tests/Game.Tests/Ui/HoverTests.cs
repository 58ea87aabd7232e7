using Tarnwel;

namespace Game.Tests.Ui;

public class HoverTests
{
    [Fact]
    public void ATipFollowsItsTextAndGoesOnceWithItsControl()
    {
        var (tip, told) = (new SceneObject("row").Add<HoverTip>(), new List<string>());
        tip.Init("old", told.Add);
        tip.Retip("a");
        tip.OnEnter(default);
        tip.Retip("b");
        foreach (bool active in (bool[])[false, true, false]) tip.Object.Active = active;
        Assert.Equal(["a", "b", ""], told);
    }

    [Fact]
    public void ATintComesWithThePointerAndGoesWithItsControl()
    {
        var (label, gone) = (new UiObject("row").Add<Label>(), new UiObject("gone").Add<Label>());
        var tint = label.Object.Add<HoverTint>();
        tint.Init([gone, label], Color.Black, Color.White);
        gone.Object.Discard();
        tint.OnEnter(default);
        Assert.Equal(Color.White, label.Color);
        label.Object.Active = false;
        Assert.Equal(Color.Black, label.Color);
    }

    [Fact]
    public void ALitControlStaysBrightWithoutThePointer()
    {
        using var party = new Party("--seed=5");
        var light = new UiObject("strip").Add<HoverLight>();
        light.OnEnter(default);
        Assert.Equal(1, SettledAlpha());
        light.Lit = true;
        light.OnExit(default);
        Assert.Equal(1, SettledAlpha());
        light.Lit = false;
        // The opacity of a dim control.
        Assert.Equal(0.125f, SettledAlpha());

        float SettledAlpha()
        {
            party.Seconds(0.2f);
            return light.Object.Get<UiGroup>().Alpha;
        }
    }

    /// <summary>Under the pointer a grey text turns white, and a dull red one pure red.</summary>
    /// <param name="others">Green and blue of the text's own colour; othersHot: while the pointer is over it.</param>
    /// <param name="recoloured">Whether the text is given another colour while the pointer is over it.</param>
    [Theory]
    [InlineData(0.5f, 0.5f, 1, false)]
    [InlineData(0.6f, 0.2f, 0, false)]
    [InlineData(0.6f, 0.2f, 0, true)]
    public void ABrightenedTextGetsItsColourBackUnlessItWasGivenAnother(float red, float others, float othersHot, bool recoloured)
    {
        var label = new UiObject("text").Add<Label>();
        var hover = label.Object.Add<HoverBright>();
        var own = label.Color = new(red, others, others, 0.5f);
        hover.Init(label);
        hover.OnEnter(default);
        Assert.Equal(new Color(1, othersHot, othersHot), label.Color);
        if (recoloured) own = label.Color = Color.Black;
        hover.OnExit(default);
        Assert.Equal(own, label.Color);
    }
}
