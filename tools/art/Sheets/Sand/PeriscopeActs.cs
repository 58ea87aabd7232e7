using static Tarnwel.Art.Timing;

namespace Tarnwel.Art;

/// <summary>How the periscope holds its eye.</summary>
/// <param name="X">Pixels by which the eyeball's middle is ahead of the stalk's root.</param>
/// <param name="Y">Pixels from the ground up to the eyeball's middle.</param>
/// <param name="Iris">The iris's diameter in pixels; 0 when the eye is off.</param>
/// <param name="Facing">1 looks ahead, −1 behind.</param>
/// <param name="Nod">Radians upwards.</param>
/// <param name="Lid">Upper lid, from 0 (wide open) to 1 (shut).</param>
/// <param name="Smile">Lower lid, from 0 to 1.</param>
/// <param name="Heap">Size of the heap of sand around the stalk, as a share of the usual one.</param>
/// <param name="Arms">How far the two arms are out: 0 for hidden, 1 as usual.</param>
readonly record struct Gaze(
    float X, float Y, float Iris = 7.1f, float Facing = 1, float Nod = 0,
    float Lid = .15f, float Smile = 0, float Heap = 1, float Arms = 1)
{
    public bool Seen => Iris > 0 && Y > 0;

    public Gaze Toward(Gaze to, float k)
    {
        float Mix(float a, float b) => float.Lerp(a, b, k);
        return new(Mix(X, to.X), Mix(Y, to.Y), Mix(Iris, to.Iris), Mix(Facing, to.Facing), Mix(Nod, to.Nod), Mix(Lid, to.Lid),
            Mix(Smile, to.Smile), Mix(Heap, to.Heap), Mix(Arms, to.Arms));
    }
}

/// <summary>The periscope's acts, frame by frame. Its sheets and the game's table of eyes are both made from these.</summary>
static class PeriscopeActs
{
    /// <summary>The first frame of its death in which the eye is off; the game lets an eye fly then (Periscope.POP_AT).</summary>
    const int Popped = 9;

    static readonly Gaze
        Hidden = new(3, -17, Lid: 1, Heap: .6f, Arms: 0),
        Upright = new(1.4f, 58),
        Watching = new(5.5f, 57.5f),
        Laughing = new(0, 59, Nod: .35f, Lid: .3f, Smile: 1),
        Marvelling = new(-2, 63, 8.4f, Nod: .95f, Lid: 0),
        Ducked = new(2, -12, Lid: 1, Arms: .2f),
        Staring = new(-8, 50, 5.4f, Facing: -1, Nod: -.1f, Lid: 0),
        Glaring = new(11, 55, Nod: .15f, Lid: .5f, Smile: .4f);

    /// <summary>The eye's place in each frame of a strike and of watching, and its iris as it strikes.</summary>
    static readonly float[]
        StrikeX = [0, 1.8f, 3.2f, 3.7f, 2.9f, 1.4f, .2f, -.2f, 0, .7f, 1.4f, 1.9f, 2, 1.8f, 1.5f, 1.4f],
        StrikeY = [-14, 7, 38.3f, 57, 65.9f, 67.7f, 65.1f, 61, 58.2f, 58, 58, 58, 58, 58, 58, 58],
        StrikeIris = [6.5f, 6.5f, 6.6f, 6.8f, 7.1f, 7.3f, 7.5f, 7.6f],
        WatchX = [5.5f, 6.8f, 7.8f, 8.4f, 8.5f, 8.1f, 7.2f, 6, 4.6f, 3.3f, 2.3f, 1.8f, 1.9f, 2.5f, 3.3f, 4.3f],
        WatchY = [57.5f, 58.3f, 58.5f, 57.8f, 57, 56.6f, 56.9f, 57.5f, 58.2f, 58.5f, 58.2f, 57.5f, 56.9f, 56.6f, 56.7f, 57];

    public static readonly (string Key, Gaze[] Frames)[] All =
    [
        ("crawl", Act(f => Hidden with { X = 3 + 3 * Wave(f), Heap = .6f + .12f * Wave(2 * f) })),
        ("charge", Act(f => Hidden with { X = 3 + f % 2 * f / 8f, Y = -17 - f * .3f, Heap = .6f + f * .045f, Arms = f * .03f })),
        ("strike", Act(Strike)),
        ("watch", Act(f => new(WatchX[f], WatchY[f], Nod: -.08f * Wave(f), Lid: f switch { 11 => 1, 12 => .5f, _ => .15f }))),
        ("hide", Act(f => Watching.Toward(Hidden, Eased(f, from: 2, to: 17)))),
        ("death", Act(Death)),
        ("gloat", Act(f => Laughing with { Y = 59 + 2.5f * Wave(2 * f), Nod = .35f + .15f * Wave(2 * f),
            Arms = 1 + .25f * Wave(f) })),
        ("gloat_in", Move(Watching, Laughing)),
        ("gloat_out", Move(Laughing, Watching)),
        ("marvel_in", Act(f => Hidden.Toward(Marvelling, Eased(f, -2, 15)))),
        ("marvel", Act(f => Marvelling with { X = -2 + 6 * Wave(f / 2f), Nod = .95f - .25f * Wave(f / 2f),
            Lid = f == 21 ? 1 : 0 }, frames: 32)),
        ("marvel_out", Act(f => Marvelling.Toward(Hidden, Eased(f, 2, 17)))),
        // It has ducked a turret's bolt: the eye turns to the orb that fired, then back to where the bolt hit.
        ("dodge_duck", Move(Watching, Ducked)),
        ("dodge_rise", Move(Ducked, Staring)),
        ("dodge_stare", Act(f => Staring with { X = -8 - 3 * Wave(f / 2f), Lid = f is 7 or 10 ? 1 : 0 })),
        ("dodge_toorb", Move(Staring, Glaring)),
        ("dodge_orb", Act(f => Glaring with { X = 11 + 3 * Wave(f / 2f), Lid = .5f + .12f * Wave(f / 2f) })),
        ("dodge_tohit", Move(Glaring, Staring)),
        ("dodge_back", Move(Staring, Watching)),
    ];

    /// <param name="frames">The game counts on 16 frames of watching (Periscope.FRAMES_WATCH).</param>
    static Gaze[] Act(Func<int, Gaze> frame, int frames = 16) => [.. Enumerable.Range(0, frames).Select(frame)];
    static Gaze[] Move(Gaze from, Gaze to) => Act(f => from.Toward(to, Eased(f, 0, 15)));
    static float Wave(float frame) => MathF.Sin(frame / 16 * MathF.Tau);

    /// <summary>The arms fling a lump of sand, and the eye shoots up after it.</summary>
    static Gaze Strike(int f) => new(StrikeX[f], StrikeY[f], StrikeIris[Math.Min(f, StrikeIris.Length - 1)],
        Nod: .7f * (1 - Eased(f, 5, 15)), Lid: .9f - .75f * Eased(f, 1, 5), Heap: 1.2f - .2f * Eased(f, 2, 9),
        Arms: .5f + Eased(f, 0, 3) - .5f * Eased(f, 4, 12));

    /// <summary>
    /// The periscope's death: it strains upwards until the eye comes off; the stump flails and slides back into the sand.
    /// </summary>
    static Gaze Death(int f)
    {
        var strained = new Gaze(.3f, 75.4f, 8.2f, Nod: .5f, Lid: 0, Arms: 1.4f);
        if (f >= Popped)
            return strained.Toward(Hidden, Eased(f, Popped - 1, 15)) with { X = 9 * Wave(3 * (f - Popped)), Iris = 0 };
        var rising = Upright.Toward(strained, Eased(f, 0, Popped - 1));
        return rising with { X = rising.X + 2 * Wave(6 * f) };
    }
}
