using System.Runtime.CompilerServices;
using Tarnwel;

namespace Game.Tests;

/// <summary>Somebody at a keyboard, who touches only keys.</summary>
abstract class Player : IDisposable
{
    Keyboard keyboard;

    /// <summary>Whether he holds the boost with whatever else he holds.</summary>
    protected bool hurries;

    /// <summary>Called after every frame in which there are a world and a hero.</summary>
    public Action Watch;

    public abstract Party Party { get; }
    public World World => World.I;
    public Protagonist Hero => World.hero;

    /// <summary>Connects his keyboard; done before the game starts.</summary>
    protected void SitDown() => keyboard = Devices.AddVirtualKeyboard("Keyboard");

    protected void Frame(params ReadOnlySpan<Key> held)
    {
        keyboard.SetState(hurries ? [.. held, Key.LeftShift] : held);
        Party.Frames();
        if (World.Lives() && Hero.Lives()) Watch?.Invoke();
    }

    public void Wait(float seconds)
    {
        for (int i = 0; i < seconds * 60; i++) Frame();
    }

    public void Hold(Key key, float seconds)
    {
        for (int i = 0; i < seconds * 60; i++) Frame(key);
    }

    /// <summary>Holds a key, or none, until something is true.</summary>
    public virtual void Until(Func<bool> done, float seconds, Key held = Key.None,
        [CallerArgumentExpression(nameof(done))] string what = "")
    {
        for (int left = (int)(seconds * 60); left > 0 && !done(); left--) Frame(held == Key.None ? [] : [held]);
        Assert.True(done(), $"Not within {seconds} s: {what}. {State}");
    }

    protected string State => $"Sol {World.Day}, {World.CycleT:0} s of the {(World.IsNight ? "night" : "day")}; " +
        $"the hero is {Hero.Status} at {Hero.X:0} with {Hero.Energy:0.0} g.";

    /// <summary>Presses keys one after the other, with time to see what each does.</summary>
    public void Press(params ReadOnlySpan<Key> keys)
    {
        foreach (var key in keys)
        {
            Frame(key);
            Wait(0.6f);
        }
    }

    public static Key Towards(float from, float to) => to < from ? Key.Left : Key.Right;

    public virtual void WalkTo(float x)
    {
        // Pixels from x at which he has arrived, and pixels per second that he makes at least.
        const float NEAR = 20, SLOWEST = 40;
        Until(() => Math.Abs(Hero.X - x) < NEAR, 20 + Math.Abs(Hero.X - x) / SLOWEST, Towards(Hero.X, x));
        Wait(1);
    }

    /// <summary>Walks to a thing, and beams energy into it, or out of it if it gives some, until something is true.</summary>
    protected void Beam(Entity thing, Func<bool> done)
    {
        WalkTo(thing.X);
        Until(() => thing.HasAntenna(), 30);
        const int TRIES = 3;
        for (int i = 0; i < TRIES && !done(); i++)
        {
            // A machine such as the warlord may move on while it is paid.
            WalkTo(World.MastTop(thing).X);
            Aim(thing);
            Until(() => done() || i < TRIES - 1 && Hero.Candidate != thing, 20, Key.Space);
        }
        Wait(0.3f);
    }

    /// <summary>Edges away from a neighbour that would take the beam, until the beam points at this thing.</summary>
    void Aim(Entity thing)
    {
        const int STEPS = 40, STEP_FRAMES = 8;
        for (int step = 0; step < STEPS && Hero.Candidate != thing; step++)
        {
            var key = Towards(Hero.Candidate.Lives() ? World.MastTop(Hero.Candidate).X : Hero.X, World.MastTop(thing).X);
            for (int i = 0; i < STEP_FRAMES; i++) Frame(key);
            Wait(0.6f);
        }
        Assert.True(Hero.Candidate == thing, $"The beam doesn't point at the {thing.GetType().Name} at {thing.X:0} " +
            $"but at the {Hero.Candidate?.GetType().Name} at {Hero.Candidate?.X:0}. {State}");
    }

    /// <summary>Fetches grams from the station until the hero has this many, and waits for the sun if he must.</summary>
    public virtual void Fetch(float grams)
    {
        if (Grams.Enough(Hero.Energy, grams)) return;
        var station = World.Station;
        WalkTo(station.X);
        Until(() => station.CanSupply() && Hero.Energy + station.Energy >= grams + 0.1f, 160);
        Beam(station, () => Hero.Energy >= grams);
    }

    /// <summary>Fetches what a thing costs, and beams it into the thing.</summary>
    public void Pay(Entity thing, Func<bool> paid)
    {
        Fetch(thing.Owed);
        Beam(thing, paid);
    }

    /// <summary>Pays the factory, walks in and leafs through heads and bodies.</summary>
    public Robot Buy(Robot.Role job)
    {
        var (factory, shop) = (World.Factory, World.Shop);
        Pay(factory.Annex, () => factory.Annex.Ready);
        WalkTo(factory.X);
        Until(() => factory.Ready, 60);
        Press(Key.Up);
        Wait(1);
        var head = RobotParts.Heads.Find(head => head.Bodies.Exists(part => RobotParts.JobOf(head, part) == job));
        for (int i = 0; i < 3 && shop.SelectedHead != head; i++)
            Press(Towards(RobotParts.Heads.IndexOf(shop.SelectedHead), RobotParts.Heads.IndexOf(head)));
        Press(Key.Down);
        int body = head.Bodies.FindIndex(part => RobotParts.JobOf(head, part) == job);
        for (int i = 0; i < 3 && shop.SelectedBody != head.Bodies[body]; i++)
            Press(Towards(head.Bodies.IndexOf(shop.SelectedBody), body));
        // On to the chassis, to the button below it, and past that: this orders the robot.
        Press(Key.Down, Key.Down, Key.Down);
        Assert.Equal((false, job), (shop.IsOpen, World.Robots.LastOrDefault()?.Job));
        return World.Robots[^1];
    }

    /// <summary>Waits until he is on his feet, walks to the parked walker and climbs in.</summary>
    public void Board()
    {
        Until(() => Astronaut.Out && !ShuttleDrop.Active, 60);
        Until(() => BoardZone.Touch(Astronaut.I.BoardRect, BoardZone.Of(ParkedWalker.I.Sprite)), 20,
            Towards(Astronaut.I.X, ParkedWalker.I.X));
        Press(Key.Up);
        Until(() => !Astronaut.Active, 20);
        Wait(0.5f);
    }

    public abstract void Dispose();
}
