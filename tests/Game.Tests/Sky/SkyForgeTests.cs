using Game.Tests.Ui;
using Tarnwel;

namespace Game.Tests.Sky;

/// <summary>A developer who paints the sky.</summary>
public sealed class SkyForgeTests : IDisposable
{
    /// <summary>
    /// Heights in the window: the strip of the day, the ticks of its states, the first colour's row, and the horizon's slider.
    /// </summary>
    const float DAY = -50, TICKS = -78, FIRST_COLOR = -269, HORIZON = -352;

    /// <summary>Left end of the strip, and its length: a day and a night, which count as 2.</summary>
    const float STRIP = 8, STRIP_LENGTH = 304;

    /// <summary>Where the bar for a colour's opacity begins, and its length.</summary>
    const float OPACITY = 144, OPACITY_LENGTH = 134;

    /// <summary>Index of the noon among the sky's states.</summary>
    const int NOON = 2;

    readonly MenuDesk desk = new("--skyforge");

    public SkyForgeTests() => desk.Party.Seconds(0.5f);
    public void Dispose() => desk.Dispose();

    static UiObject Panel => (UiObject)Scenes.Find("SkyForge").Find("sky");
    static float Phase => SkyGradients.Now(World.I);
    static SkyGradients.State Noon => SkyGradients.States[NOON];
    static SkyGradients.FileBiome Saved => GameConfig.LoadFile().skyPalettes.biomes[0];

    /// <summary>A point of the window, from its upper left corner.</summary>
    static Vector2 At(float x, float y) => Panel.ToWorld(new(x, y));
    static float TickX(int state) => STRIP + STRIP_LENGTH / 2 * SkyGradients.States[state].At;

    void Drag(Vector2 from, Vector2 to)
    {
        desk.Point(from);
        desk.Point(from, down: true);
        desk.Point(to, down: true);
        desk.Point(to);
        desk.Party.Frames(2);
    }

    void Click(float x, float y) => Drag(At(x, y), At(x, y));

    /// <summary>Gives the chosen state the game's own time and colours back.</summary>
    void ClickReset() => Click(48, -372);

    [Fact]
    public void StatesAreDraggedAlongTheDayAndSaved()
    {
        Assert.True(SkyForge.IsOpen);
        Drag(At(TickX(NOON), TICKS), At(TickX(NOON) + STRIP_LENGTH * 0.05f, TICKS));
        Assert.Equal(Noon.DefAt + 0.1f, Noon.At, 0.01f);
        Assert.Equal((Noon.At, "noon"), (Saved.states.Single().at, Saved.states.Single().id));
        Assert.Equal(Noon.At, Phase, 0.01f);
        Assert.True(Halt.Paused);

        // Neighbours keep apart, and a press beside all ticks takes none.
        Drag(At(TickX(NOON), TICKS), At(STRIP, TICKS));
        Assert.Equal(SkyGradients.States[NOON - 1].At + 0.01f, Noon.At, 0.0001f);
        float phase = Phase;
        Drag(At(TickX(NOON) + 20, TICKS), At(200, TICKS));
        Assert.Equal(phase, Phase);
        ClickReset();
        Assert.False(Noon.Changed || SkyGradients.Dirty);

        // Nor does the noon's return to the game's own time take it past a neighbour.
        Drag(At(TickX(NOON), TICKS), At(TickX(NOON) + STRIP_LENGTH * 0.1f, TICKS));
        Drag(At(TickX(NOON - 1), TICKS), At(TickX(NOON) - 20, TICKS));
        Click(TickX(NOON), TICKS);
        ClickReset();
        Assert.Equal(SkyGradients.States[NOON - 1].At + 0.01f, Noon.At, 0.0001f);
    }

    [Fact]
    public void TheClockIsScrubbedAndTurnedTheShortWayRound()
    {
        Drag(At(100, DAY), At(STRIP + STRIP_LENGTH * 0.25f, DAY));
        Assert.Equal(0.5f, Phase, 0.01f);
        Drag(At(STRIP + 1, DAY), At(STRIP + 1, DAY));
        Assert.InRange(Phase, 0, 0.01f);
        desk.Point(At(100, DAY), turn: 1);
        for (int i = 0; i < 60; i++)
        {
            desk.Party.Frames();
            Assert.True(Phase is < 0.01f or > 1.97f, $"The sky went by {Phase}.");
        }
        Assert.InRange(Phase, 1.98f, 2);
    }

    [Fact]
    public void ColoursOpacityAndHorizonAreEditedInTheChosenMood()
    {
        Click(271, -17);    // the red mood
        Assert.Equal(SkyGradients.RED, SkyGradients.ForceVariant);
        Color was = Noon.Of(SkyGradients.RED)[0];
        Drag(At(OPACITY + 100, FIRST_COLOR), At(OPACITY + OPACITY_LENGTH / 2, FIRST_COLOR));
        Assert.Equal(was.WithAlpha(0.5f), Noon.Of(SkyGradients.RED)[0]);
        Click(110, FIRST_COLOR);
        var palette = (UiObject)Panel.Find("palette");
        desk.ClickOn((UiObject)palette.Find("pick"));
        desk.Party.Frames(2);
        Color now = Noon.Of(SkyGradients.RED)[0];
        Assert.True(now.A == 0.5f && !Maths.Near(now, was.WithAlpha(0.5f)));
        Assert.EndsWith("80", Saved.states.Single().red[0]);

        Drag(At(70, HORIZON), At(400, HORIZON));
        Assert.Equal((0.9f, 0.9f), (SkyGradients.Horizon, Saved.horizon));
        Assert.True(Scenes.Find("SkyForge").Find("horizon").Active);
        desk.Point(At(100, HORIZON), turn: -1);
        Assert.Equal(0.89f, SkyGradients.Horizon, 0.0001f);
        Halt.Paused = true;
        desk.AssertCostsNoMemory();
        Assert.False(Scenes.Find("SkyForge").Find("horizon").Active);
    }

    [Fact]
    public void TheSkyIsTheGamesAgainOnceTheWindowIsGoneAndPlayersNeverSeeIt()
    {
        Assert.NotEqual(-1, SkyGradients.ForceVariant);
        float usualX = Panel.Place.X;
        Click(302, -17);    // the closing cross
        Assert.Equal((false, -1), (SkyForge.IsOpen, SkyGradients.ForceVariant));
        Prefs.Set("skyforge_x", "NaN");
        Prefs.Set("skyforge_y", -5000);
        SkyForge.Toggle();
        Assert.Equal((true, usualX), (SkyForge.IsOpen, Panel.Place.X));
        GameConfig.I.game.releaseOn = 1;
        desk.Party.Frames(2);
        Assert.Equal((false, -1), (SkyForge.IsOpen, SkyGradients.ForceVariant));
        SkyForge.Toggle();
        desk.Party.Frames(2);
        Assert.False(SkyForge.IsOpen);
    }
}
