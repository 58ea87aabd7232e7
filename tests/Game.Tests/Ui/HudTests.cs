using Tarnwel;

namespace Game.Tests.Ui;

public sealed class HudTests
{
    [Theory]
    [InlineData(-5,   "0 мин")]
    [InlineData(3590, "59 мин")]
    [InlineData(3600, "1 ч. 0 мин")]
    [InlineData(7500, "2 ч. 5 мин")]
    public void TheDayLineTellsTheSolAndTheTimePlayedOnceItIsSwitchedOn(float played, string time)
    {
        using var party = new Party("--seed=5", "--day=7");
        var w = party.World;
        party.Frames();
        Assert.Empty(Written(w));
        (GameConfig.I.game.hudOn, w.hud.Played, w.CycleT) = (1, played, World.DayLength - 41.5f);
        party.Frames();
        // The difficulty's number goes up with each sol.
        const string DIFFICULTY = "7";
        Assert.Equal(["Сол 7 · день · 42 с · ", DIFFICULTY, time], Written(w));
    }

    [Theory]
    [InlineData(3)]
    [InlineData(-1)]
    [InlineData(0)]
    public void TheGaugeLightsAChevronForEachGearOnTheSideOfTheDrag(int gear)
    {
        using var party = new Party("--seed=5");
        var (hero, gauge) = (party.World.hero, Scenes.First<DragGauge>().Object.Find("body"));
        // All four chevrons of the right side light up at first, and must go out again.
        Drag(party.World, gear: 4);
        party.Seconds(0.3f);
        Drag(party.World, gear);
        party.Seconds(0.3f);
        var lit = gauge.GetAll<Image>().Where(image => image.Object.Name == "art" && image.Color is { A: > 0.5f, G: > 0.4f });
        Assert.Equal(Enumerable.Repeat(Math.Sign(gear), Math.Abs(gear)),
            lit.Select(art => Math.Sign(((UiObject)art.Object.Parent).Place.X)));
        Assert.True(gauge.Active);

        hero.dragging = false;
        party.Seconds(0.3f);
        Assert.False(gauge.Active);
    }

    /// <summary>
    /// Pretends that a mouse drags the hero's walker. The hero is switched off meanwhile, or he would notice that no mouse drags
    /// him.
    /// </summary>
    /// <param name="gear">The speed, 1 to 4; negative to the left, 0 while the mouse is on the walker.</param>
    internal static void Drag(World w, int gear) => (w.hero.Enabled, w.hero.dragging, w.hero.DragGear) = (false, true, gear);

    static IEnumerable<string> Written(World w) =>
        w.hud.Object.GetAll<Label>().Where(label => label.Enabled && label.Text != "").Select(label => label.Text);
}
