using Tarnwel;

namespace Game.Tests.Hero;

/// <summary>A party whose first player presses what a test says, with known values of the walker's motion.</summary>
sealed class Drive : IDisposable
{
    public readonly Party Party;

    public Drive(params string[] options)
    {
        Party = new(["--seed=5", .. options]);
        var move = Hero.Kind.Move;
        (move.cruiseSpeed, move.cruiseGrip, move.turnAccel, move.coast) = (100, 0.08f, 195, 165);
        move.cruisePct = move.gripPct = move.turnPct = move.coastPct = 100;
        GameConfig.I.protagonist = new() { maxSpeed = 210 };
        Party.Frames(5);
    }

    public Protagonist Hero => Party.World.hero;

    /// <summary>Holds the axis, from −1 to 1, and the buttons. They stay held until the next call, so For(0) lets go.</summary>
    public void For(float seconds, float axis = 0, bool boost = false, Action each = null, bool beam = false)
    {
        byte held = (byte)(beam ? 1 << (int)GameInput.Command.Action : 0);
        GameInput.First.Fed = new() { Axis = (sbyte)(axis * 127), Boost = boost, Held = held };
        for (int i = 0; i < (int)MathF.Round(seconds * 60); i++)
        {
            Party.Frames();
            each?.Invoke();
        }
    }

    /// <summary>Holds the axis, and the beam if asked to, until something is done. Returns the seconds that it took.</summary>
    public float Until(Func<bool> done, float axis = 0, Action each = null, bool beam = false)
    {
        int frames = 0;
        for (; !done() && frames < 120 * 60; frames++) For(1 / 60f, axis, each: each, beam: beam);
        Assert.True(done(), $"It never came to that. The hero is at {Hero?.X} with {Hero?.Energy} g, next to {Hero?.Candidate}.");
        return frames / 60f;
    }

    /// <summary>A place outside the base where the beam finds nothing to go to, however the map is laid out.</summary>
    public float EmptyGround()
    {
        var things = Party.World.Stage.GetAll<Entity>().ToList();
        return Enumerable.Range(150, 500).Select(i => i * 10f).First(x => things.TrueForAll(e => Math.Abs(e.X - x) > Berth(e)));
    }

    /// <summary>Pixels from a thing at which the beam surely doesn't reach it: its range is 85.</summary>
    const float OUT_OF_REACH = 130;

    /// <summary>Pixels to keep from a thing. Time itself slows down around the oracle, so it needs more.</summary>
    static float Berth(Entity e) => e is SandOracle ? 700 : OUT_OF_REACH;

    /// <summary>Pixels from a thing to its nearest neighbour.</summary>
    public float RoomAround(Entity thing) =>
        Party.World.Stage.GetAll<Entity>().Where(e => e != thing).Min(e => Math.Abs(e.X - thing.X));

    /// <summary>Moves deposits, wrecks and turrets' orbs away that lie close enough to a thing to catch the beam in its place.</summary>
    public void ClearAround(Entity thing)
    {
        foreach (var other in Party.World.Stage.GetAll<Entity>().ToList())
            if (other != thing && other is (Rock or OreNode or Wreck or TurretOrb) && Math.Abs(other.X - thing.X) < OUT_OF_REACH)
                other.X = EmptyGround();
    }

    public void Dispose() => Party.Dispose();
}
