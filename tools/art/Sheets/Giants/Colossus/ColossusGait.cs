using static Tarnwel.Art.Form;
using static Tarnwel.Art.Timing;
using static Tarnwel.ColossusData;

namespace Tarnwel.Art;

/// <summary>A sheet of one leg.</summary>
/// <param name="HipColumn">Column of the sheet's frames in which the hip is.</param>
/// <param name="Poses">For each frame, the foot's place, and the height of the hip compared with standing: 0 or less.</param>
sealed record ColossusLegMove(string Name, bool Near, int HipColumn, (WarFoot Foot, int Dip)[] Poses)
{
    public LegJoints Joints(int frame) =>
        ColossusLegs.Leg.Reach(ColossusLegs.Leg.Hip + V(0, Poses[frame].Dip), Poses[frame].Foot);
}

/// <summary>
/// Where the colossus's feet are, each counted from below its own hip. Sheets and soles are both made from this.
/// </summary>
static class ColossusGait
{
    /// <summary>
    /// A step: pixels ahead at which the foot lands, last frame of its cycle in which it is down, and height of its lift.
    /// </summary>
    const int Lands = 82, Planted = 79, Lift = 24;

    /// <summary>Where near and far feet stand at rest, and how high they are lifted to get there.</summary>
    const int NearRest = -14, FarRest = 18, Shuffle = 9;

    /// <summary>Numbers of the legs; that of the near hind one is 0.</summary>
    const int NearFore = 1, FarHind = 2, FarFore = 3;

    public static readonly ColossusLegMove[] LegMoves = [.. Walking(near: true), .. Walking(near: false), .. Starting(), .. Stopping()];

    static WarFoot At(float x) => new(V(x, ColossusLegs.Leg.Ankle.Y));
    static WarFoot Rest(int leg) => At(Near[leg] ? NearRest : FarRest);

    /// <summary>
    /// Place of a foot in a frame of the walk. The colossus carries its feet nearly level, as a heavy beast does.
    /// </summary>
    static WarFoot Tread(int frame)
    {
        int f = frame % Walk;
        if (f <= Planted) return At(Lands - WarLeg.PixelsPerFrame * f);
        float t = Progress(f, Planted, Walk), arc = MathF.Sin(t * MathF.PI);
        float x = float.Lerp(Lands - WarLeg.PixelsPerFrame * Planted, Lands, float.Lerp(Noise.Ease(t), t, .25f));
        return new(At(x).Ankle + V(0, 1 + Lift * MathF.Pow(arc, .8f)), Tilt: .2f * arc * t);
    }

    static IEnumerable<ColossusLegMove> Walking(bool near) => Enumerable.Range(0, WalkParts).Select(part => new ColossusLegMove(
        $"walk{part}_{(near ? "near" : "far")}", near, near ? WalkHipNear : WalkHipFar,
        [.. Enumerable.Range(part * WalkPart, WalkPart).Select(f => (Tread(f), WalkDip[f]))]));

    static IEnumerable<ColossusLegMove> Starting() => Enumerable.Range(0, Legs).Select(leg => new ColossusLegMove(
        $"start_leg{leg}", Near[leg], StartHip[leg],
        [.. Enumerable.Range(0, StartLen).Select(f => (Start(leg, f).Moved(-StartLegs[f]), StartDip[f]))]));

    /// <summary>
    /// A foot as the colossus sets off, counted from below the place where its hip stood. The far fore foot steps first, then the
    /// far hind one; the near fore one rises last.
    /// </summary>
    static WarFoot Start(int leg, int f)
    {
        var goal = Tread(StartAt + Shift[leg]).Moved(StartD);
        return leg switch
        {
            FarFore => Rest(leg).StepTo(goal, Progress(f, from: 0, to: StartLand[0]), lift: Shuffle),
            FarHind => Rest(leg).StepTo(goal, Progress(f, from: 9, to: StartLen), lift: Lift * .7f),
            NearFore => Rest(leg).StepTo(goal, Progress(f, from: 20, to: StartLen), lift: 0),
            _ => Rest(leg),
        };
    }

    static IEnumerable<ColossusLegMove> Stopping() =>
        from stop in Enumerable.Range(0, StopHip.Length)
        from leg in Enumerable.Range(0, Legs)
        select new ColossusLegMove($"stop{stop * StopEvery}_leg{leg}", Near[leg], StopHip[stop][leg],
            [.. Enumerable.Range(0, StopLen).Select(f => (Stop(stop, leg, f), StopDip[stop][f]))]);

    /// <summary>
    /// One of the ways to stop: between the frames that the game's tables name, a foot steps to its place of rest. One that the
    /// tables leave out stands there already.
    /// </summary>
    static WarFoot Stop(int stop, int leg, int f)
    {
        var from = Tread(stop * StopEvery + Shift[leg]);
        int lands = Array.IndexOf(StopLandLeg[stop], leg), rises = Array.IndexOf(StopRiseLeg[stop], leg);
        if (lands < 0) return from;
        float t = Progress(f, rises < 0 ? 0 : StopRise[stop][rises], StopLand[stop][lands]);
        return from.StepTo(Rest(leg), t, lift: rises < 0 ? 0 : Shuffle);
    }
}
