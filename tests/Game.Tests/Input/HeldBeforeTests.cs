using Game.Tests.Ui;
using Tarnwel;
using Tarnwel.NetSoak;

namespace Game.Tests.Input;

/// <summary>Keys, sticks and buttons that are still held when another screen or world begins to read them.</summary>
public class HeldBeforeTests
{
    [Fact]
    public void AStickThatWalksIsNoPressInTheMenuThatOpens()
    {
        using var party = new Party("--seed=5", "--peace");
        var pad = Devices.AddVirtualGamepad("Pad");
        // The stick is held to the right all the time; meanwhile Start opens the menu.
        void Walk(float seconds, uint buttons = 0)
        {
            pad.SetState(new(LeftStick: Vector2.UnitX, RightStick: default, LeftTrigger: 0, RightTrigger: 0, buttons));
            party.Seconds(seconds);
        }
        Walk(1);
        Walk(0.02f, 1u << (int)PadButton.Start);
        Walk(0.2f);
        Assert.True(ReleaseMenu.IsOpen);
    }

    /// <summary>A developer's mouse steers the walker, too.</summary>
    [Theory]
    [InlineData("menu")]
    [InlineData("factory")]
    public void AClickThatLeavesAScreenDoesNotSteerBehindIt(string screen)
    {
        using var desk = new MenuDesk("--peace");
        // Right of the walker, which would go there.
        var at = Display.Size * new Vector2(0.9f, 0.3f);
        float from = World.I.hero.X;
        if (screen == "menu")
        {
            desk.Open();
            var row = MenuDesk.Part("main/Play");
            at = row.ToWorld(row.Rect.Center);
            desk.Point(at, down: true);
        }
        else
        {
            World.I.Shop.Open(seat: 0);
            desk.Party.Seconds(1);
            desk.Point(at, down: true);
            World.I.Shop.Cancel();
        }
        for (int i = 0; i < 8; i++) desk.Point(at, down: true);
        Assert.Equal((false, false, from), (ReleaseMenu.IsOpen, World.I.InScreen, World.I.hero.X));

        desk.Point(at);
        for (int i = 0; i < 8; i++) desk.Point(at, down: true);
        Assert.NotEqual(from, World.I.hero.X);
    }

    /// <summary>A pilot on foot runs after a double tap for as long as he holds the key, and then walks again.</summary>
    [Fact]
    public void ADoubleTapCountsUntilTheKeyIsReleased()
    {
        using var party = new Party("--seed=5", "--peace");
        var keyboard = Devices.AddVirtualKeyboard("Keyboard");
        // Returns the pilot's speed in pixels per second after he has held a key.
        int Speed(Key held, float seconds)
        {
            keyboard.SetState(held);
            party.Seconds(seconds);
            return Maths.RoundInt(Astronaut.I.Alive()?.Vx ?? 0);
        }
        party.Seconds(2);
        // The developers' key that makes the pilot climb out.
        Speed(Key.Home, 0.1f);
        party.Until(() => Astronaut.Out, 10);
        int walk = Speed(Key.D, 1);
        Speed(Key.None, 1);
        Speed(Key.D, 0.05f);
        Speed(Key.None, 0.05f);
        Assert.InRange(Speed(Key.D, 1), walk + 10, 100);
        Speed(Key.None, 1);
        Assert.Equal(walk, Speed(Key.D, 1));
    }

    /// <summary>Space plays a slot, or begins a new party after a lost one, and is held until the next world is there.</summary>
    /// <param name="awaitsFriend">whether a friend may come over the network, who hasn't yet</param>
    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void AKeyThatBeginsAWorldDoesNotBeamInIt(bool lost, bool awaitsFriend)
    {
        Directory.CreateDirectory(Path.Combine(Folders.Persistent, "save2"));
        File.WriteAllText(Path.Combine(Folders.Persistent, "save2/old.json"), """{"version":5,"world":{"day" : 12}}""");
        File.WriteAllText(Path.Combine(Folders.Persistent, "save2/continue.txt"), "old");
        string friend = awaitsFriend ? "--net-host=" + Relay.FreePort() : "--peace";
        using var desk = new MenuDesk("--peace", friend, "--save=" + Path.Combine(Folders.Persistent, "now.json"));
        var world = World.I;
        if (lost)
        {
            world.CoreStolen();
            desk.Party.Seconds(10);
        }
        else
        {
            desk.Open();
            desk.Press(Key.Down, Key.Enter, Key.Right, Key.Space);
        }
        Keyboard.Current.SetState(Key.Space);
        desk.Party.Until(() => World.I.Lives() && World.I != world && World.I.Shown, 60);
        Assert.False(GameInput.Beam());

        Keyboard.Current.SetState();
        desk.Party.Frames();
        Keyboard.Current.SetState(Key.Space);
        desk.Party.Frames();
        Assert.True(GameInput.Beam());
    }

    /// <summary>W picks a slot's card and then plays it, which here goes on with the present party.</summary>
    [Fact]
    public void TheKeyThatPlaysASlotIsNotHeldBehindTheMenu()
    {
        using var desk = new MenuDesk("--peace", "--save=" + Path.Combine(Folders.Persistent, "now.json"));
        desk.Open();
        desk.Press(Key.Down, Key.Enter, Key.W);
        Assert.True(ReleaseMenu.IsOpen);
        Keyboard.Current.SetState(Key.W);
        desk.Party.Frames(3);
        Assert.Equal((false, false), (ReleaseMenu.IsOpen, GameInput.Held(GameInput.Command.Up)));
    }
}
