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

    [Theory]
    [InlineData(0.5f, 0.5f, 1, false)]
    [InlineData(0.6f, 0.2f, 0, false)]
    [InlineData(0.6f, 0.2f, 0, true)]
    public void ABrightenedTextGetsItsColourBackUnlessItWasGivenAnother(float red, float rest, float restHot, bool recoloured)
    {
        var label = new UiObject("text").Add<Label>();
        var hover = label.Object.Add<HoverBright>();
        var own = label.Color = new(red, rest, rest, 0.5f);
        hover.Init(label);
        hover.OnEnter(default);
        Assert.Equal(new Color(1, restHot, restHot), label.Color);
        if (recoloured) own = label.Color = Color.Black;
        hover.OnExit(default);
        Assert.Equal(own, label.Color);
    }
}
