namespace Tarnwel.Art;

/// <summary>The warlord in one frame. All of him hangs from the rim of his cap, which moves by whole pixels.</summary>
/// <param name="Rim">Height of the cap's rim, as the game is told it.</param>
/// <param name="Lean">Pixels that the body is ahead.</param>
/// <param name="Sunk">Pixels that the body is painted lower than the rim says.</param>
sealed record WarlordPose(float Rim = WarlordData.RimY, int Lean = 0, int Sunk = 0)
{
    public enum Gaze { Open, Narrow, Shut, Back, Wide }

    public WarlordLeg[] Legs { get; init; } = [];
    public Gaze Eye { get; init; }

    /// <summary>Pixels by which the moustache's tips are raised.</summary>
    public float Whiskers { get; init; }

    /// <summary>Pixels by which the cap has slipped or jumped.</summary>
    public (int X, int Y) Cap { get; init; }

    /// <summary>From 0 to 1: how far the tentacles are out, how far through their pulse, and how far they trail.</summary>
    public float Tentacles { get; init; }
    public float Pulse { get; init; }
    public float Trail { get; init; }

    /// <summary>The foreleg ends in a white glove.</summary>
    public bool Glove { get; init; }

    /// <summary>The share of his width that he has; at 0 he is folded like an umbrella.</summary>
    public float Spread { get; init; } = 1;

    public Vector2 Centre => new(Lean, MathF.Floor(Rim) - Sunk);

    /// <summary>A leg by its number, with its foot at this place.</summary>
    public WarlordLeg Leg(int i, Vector2 foot) =>
        WarlordLeg.Reaching(WarlordLeg.All[i], Centre + WarlordLeg.All[i].Hip, foot);

    public WarlordLeg Resting(int i) => Leg(i, new(WarlordLeg.All[i].Rest, 0));

    public WarlordPose With(Func<WarlordPose, int, WarlordLeg> leg) =>
        this with { Legs = [.. Enumerable.Range(0, WarlordLeg.All.Length).Select(i => leg(this, i))] };

    public WarlordPose Standing() => With((pose, i) => pose.Resting(i));

    /// <param name="off">Where each foot is, counted from its rest.</param>
    public WarlordPose Stepping(Func<int, Vector2> off) =>
        With((pose, i) => pose.Leg(i, new Vector2(WarlordLeg.All[i].Rest, 0) + off(i)));
}
