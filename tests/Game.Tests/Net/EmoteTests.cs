/*
 * Checks the co-op emote fan from key press to picture. The local tests drive the first seat by
 * keyboard through a MenuDesk, while the far partner's test feeds input ticks for the second seat
 * through a Wire. Both judge the result by the seat's fan state, the log lines that announce a
 * sent emote and the images under CoopEmotes.
 */
using Game.Tests.Ui;
using Tarnwel;
using static Tarnwel.GameInput;

namespace Game.Tests.Net;

public class EmoteTests
{
    static MenuDesk Two()
    {
        var desk = new MenuDesk("--coop", "--peace", "--at=400");
        Seat.First.Take(Seat.Device.Keyboard);
        desk.Party.Seconds(2);
        return desk;
    }

    static string[] Sent(Party party) => [.. party.Said.Where(static line => line.StartsWith("Эмоция"))];

    /// <summary>The pictures of an emote, by its number: while a fan is open it shows each once.</summary>
    static Image[] Drawn(int kind) =>
        [.. CoopEmotes.I.Object.GetAll<Image>().Where(image => image.Sprite == Tex.Frames("ui_emote")[kind])];

    /// <summary>
    /// Each command is one bit of a byte, so only values 0 to 7 survive the cast.
    /// </summary>
    static InputTick Press(Command c) => new() { Held = (byte)(1 << (int)c), Pressed = (byte)(1 << (int)c) };

    [Fact]
    public void HoldingUpOpensTheFanWhichTakesTheKeysAndSendsItsPick()
    {
        using var desk = Two();
        desk.Hold(Key.Up, 0.35f);
        // 0.35 seconds of Up is still too short, whereas the 0.5 seconds in the next test are
        // enough.
        Assert.False(First.FanOpen);
        // He may go on walking meanwhile.
        desk.Chord(Key.Right, Key.Up, 1);
        Assert.True(First.FanOpen);
        float x = World.I.hero.X;
        // A step to the left of the first emote leads to the last one.
        desk.Hold(Key.Left, 0.5f);
        // The pick wraps from 0 to 5, and the hero's unchanged X proves that Left reached only the
        // fan.
        Assert.Equal((true, 5, x), (First.FanOpen, First.FanPick, World.I.hero.X));
        Assert.Single(Drawn(0));

        desk.Press(Key.Up);
        desk.Party.Seconds(1);
        Assert.Equal(["Эмоция: место 0 — px_cool"], Sent(desk.Party));
        Assert.Empty(Drawn(0));
        Assert.Equal(Camera.Main.ToScreen(World.I.hero.Pos).X, Drawn(5)[0].Object.Position.X, tolerance: 60);
        desk.Party.Seconds(2);
        Assert.Empty(CoopEmotes.I.Object.GetAll<Image>());
    }

    [Theory]
    [InlineData("idle")]
    [InlineData("menu")]
    [InlineData("shop")]
    public void AFanShutsWithoutSending(string why)
    {
        using var desk = Two();
        desk.Hold(Key.Up, 0.5f);
        Assert.True(First.FanOpen);
        if (why == "menu") desk.Press(Key.Escape);
        if (why == "shop") World.I.Shop.Open(seat: 0);
        // Idling needs seconds to shut the fan, but a menu or the shop must do it within 0.1.
        desk.Party.Seconds(why == "idle" ? 4 : 0.1f);
        Assert.False(First.FanOpen);
        Assert.Empty(Sent(desk.Party));
    }

    [Fact]
    public void AFarPartnersEmoteComesWithTheirTicksAndSticksToTheEdgeOnTheirSide()
    {
        using var wire = new Wire(hosts: true, Lockstep.Phase.Running);
        wire.Play(180);
        Seat.Second.Hero.X = World.I.hero.X - 1500;
        wire.Play(60);
        // Pressed is cleared so that these ticks count as one long hold, not as forty new presses.
        for (int tick = 0; tick < 40; tick++) wire.Play(1, Press(Command.Up) with { Pressed = 0 });
        wire.Play(10, Press(Command.Right));
        Assert.True(Second.FanOpen);
        // The pick is now 1, yet the partner's open fan isn't drawn here; only the sent emote is.
        Assert.Empty(Drawn(1));

        wire.Play(150, Press(Command.Action));
        Assert.Equal(["Эмоция: место 1 — px_laugh"], Sent(wire.Party));
        // The partner stands 1500 to the left, so the picture must lie in the leftmost tenth of
        // the screen.
        Assert.InRange(Assert.Single(Drawn(1)).Object.Position.X, 0, Display.Width / 10f);
    }
}
