namespace Tarnwel.Art;

/// <summary>The warlord in one frame. All of him hangs from the rim of his cap, which moves by whole pixels.</summary>
/// <param name="Rim">Height of the cap's rim above the ground. <c>tools/art -- tables</c> writes it for the game.</param>
/// <param name="Lean">Pixels by which the body is to the right of the feet's middle; he looks to the right.</param>
/// <param name="Sunk">Pixels by which the body is painted lower than Rim.</param>
sealed record WarlordPose(float Rim = WarlordData.RimY, int Lean = 0, int Sunk = 0)
{
    /// <summary>The look of his one eye. Back: it looks behind him.</summary>
    public enum Gaze { Open, Narrow, Shut, Back, Wide }

    /// <summary>The legs by their numbers, such as <see cref="WarlordLeg.Fore"/>.</summary>
    public WarlordLeg[] Legs { get; init; } = [];
    public Gaze Eye { get; init; }

    /// <summary>How far the moustache's tips are raised, in steps of 0.7 pixels.</summary>
    public float WhiskerLift { get; init; }

    /// <summary>Pixels by which the cap is off its place, to the right and up.</summary>
    public (int X, int Y) CapShift { get; init; }

    /// <summary>How far the tentacles are out, from 0 to 1.</summary>
    public float TentaclesOut { get; init; }

    /// <summary>How much of the tentacles' present pulse is over, from 0 to 1.</summary>
    public float Pulse { get; init; }

    /// <summary>How far the tentacles trail behind him, from 0, hanging down, to 1.</summary>
    public float Trail { get; init; }

    /// <summary>Whether the foreleg ends in a white glove.</summary>
    public bool Gloved { get; init; }

    /// <summary>Share of his full width to which he has unfolded; at 0 he is folded like an umbrella.</summary>
    public float Spread { get; init; } = 1;

    /// <summary>Middle of the cap's rim as it is painted, from his foot point.</summary>
    public Vector2 Centre => new(Lean, MathF.Floor(Rim) - Sunk);

    /// <summary>A leg by its number, with its foot at this place.</summary>
    public WarlordLeg Leg(int i, Vector2 foot) =>
        WarlordLeg.Reaching(WarlordLeg.All[i], Centre + WarlordLeg.All[i].Hip, foot);

    public WarlordLeg Resting(int i) => Leg(i, new(WarlordLeg.All[i].RestX, 0));

    /// <summary>This pose with new legs, each made from the pose and the leg's number.</summary>
    public WarlordPose With(Func<WarlordPose, int, WarlordLeg> leg) =>
        this with { Legs = [.. Enumerable.Range(0, WarlordLeg.All.Length).Select(i => leg(this, i))] };

    public WarlordPose Standing() => With((pose, i) => pose.Resting(i));

    /// <param name="off">Where each foot is, counted from its rest.</param>
    public WarlordPose Stepping(Func<int, Vector2> off) =>
        With((pose, i) => pose.Leg(i, new Vector2(WarlordLeg.All[i].RestX, 0) + off(i)));
}
