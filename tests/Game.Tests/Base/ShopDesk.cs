using Game.Tests.Ui;
using Tarnwel;

namespace Game.Tests.Base;

/// <summary>A player with his walker at the door of the robot factory.</summary>
sealed class ShopDesk : IDisposable
{
    /// <summary>Pixels from one part of a row to the next.</summary>
    public const float PART_STEP = 64;

    /// <summary>Heights of the three rows of parts, in pixels.</summary>
    public const float HEADS = 56, BODIES = 32, CHASSIS = 5;

    /// <summary>Height of the arrow over the door, in pixels.</summary>
    public const float ARROW = 70;

    public readonly MenuDesk Desk = new();
    readonly Touchscreen screen = Devices.AddVirtualTouchscreen("Touch");

    public World World => Desk.Party.World;
    public Factory Factory => World.Factory;
    public FactoryShop Shop => World.Shop;

    public ShopDesk()
    {
        World.hero.X = Factory.X;
        // The factory is to have no iron. Its arm has already reached for the first chunk, so that one must arrive first.
        while (!Factory.HasMaterial) Desk.Party.Frames();
        Factory.Belt.Restore([false, false, false]);
        Factory.loaded = false;
        Desk.Party.Frames();
    }

    /// <summary>Pays for a robot, brings iron, and goes in.</summary>
    public void Enter()
    {
        Factory.Annex.Charge(Factory.Annex.Cost);
        Factory.loaded = true;
        Desk.Party.Frames();
        Desk.Press(Key.Up);
        Assert.True(Shop.IsOpen);
        Settle();
    }

    public void Settle() => Desk.Party.Seconds(1);

    /// <summary>Which parts are chosen, by their numbers.</summary>
    public (int Head, int Body) Choice =>
        (RobotParts.Heads.IndexOf(Shop.SelectedHead), Shop.SelectedHead.Bodies.IndexOf(Shop.SelectedBody));

    /// <summary>Clicks on a place, seen from the robot's foot.</summary>
    public void Click(float right, float up)
    {
        Desk.Point(OnScreen(right, up));
        Desk.Point(OnScreen(right, up), down: true);
        Desk.Point(OnScreen(right, up));
        Settle();
    }

    Vector2 OnScreen(float right, float up)
    {
        var at = Camera.Main.ToScreen(new(Factory.X + right, up));
        return new(at.X, at.Y);
    }

    /// <summary>Pulls a finger sideways from the robot's place, in units of the world, lets it rest, and lifts it.</summary>
    /// <param name="frames">How long it moves; "rest" is how many frames it then lies still.</param>
    /// <param name="drawn">Frames that are drawn for each of these, as on a fast screen.</param>
    public void Pull(float height, float way, int frames, int rest = 0, int drawn = 1)
    {
        Vector2 At(float dx) => OnScreen(dx, height);

        screen.SetTouch(1, TouchPhase.Began, At(0));
        Desk.Party.Frames();
        for (int i = 1; i <= frames; i++)
        {
            screen.SetTouch(1, TouchPhase.Moved, At(way * i / frames));
            Desk.Party.Frames(drawn);
        }
        Desk.Party.Frames(rest);
        screen.SetTouch(1, TouchPhase.Ended, At(way));
        Desk.Party.Frames(2);
    }

    /// <summary>Puts a finger on a place or lifts it there, seen from the robot's foot.</summary>
    public void Finger(bool down, float right, float up)
    {
        screen.SetTouch(1, down ? TouchPhase.Began : TouchPhase.Ended, OnScreen(right, up));
        Desk.Party.Frames(2);
    }

    /// <summary>Touches the upper right corner of the screen for some frames, which leaves the shop or opens the pause menu.</summary>
    public void TapCorner()
    {
        var corner = new Vector2(Display.Width - 2, Display.Height - 2);
        screen.SetTouch(1, TouchPhase.Began, corner);
        Desk.Party.Frames(10);
        screen.SetTouch(1, TouchPhase.Ended, corner);
        Desk.Party.Frames(2);
    }

    public void Dispose() => Desk.Dispose();
}
