using static Tarnwel.Art.Form;
using static Tarnwel.Art.Timing;

namespace Tarnwel.Art;

/// <summary>
/// What the thief of the tree does. Its sheets that loop end with their first frame once more, as the game expects.
/// </summary>
static class GrappleSheets
{
    /// <summary>Width of most sheets, and their number of frames.</summary>
    const int Wide = 148, ActFrames = 14;

    /// <summary>Height of the tree's deck, onto which the creature climbs.</summary>
    const int Deck = HeartPlinth.Deck;

    /// <summary>Both gaits as the game shows them: it plays them at twice its WALK_FPS and HAUL_FPS (Grapple.Draw.cs).</summary>
    static readonly Tread Walk = new(Speed: 56, Fps: 16, Frames: 12, Planted: 7, Lift: 6),
        Haul = new(Speed: 44.8f, Fps: 12, Frames: 8, Planted: 5, Lift: 4);

    /// <summary>
    /// Poses, told apart by the hook at the tail's end. Stands: it hangs over the head. Rears: it is drawn back for a throw. Grips: it
    /// sits in the foot of the standing tree. Holds: it is around the tree that the creature carries, or still empty on the climb.
    /// </summary>
    static readonly GrappleBody Stands = new(), Rears = new() { Hook = V(-24, 78), Swing = 1.7f, Tilt = .38f, Shift = V(-4, 3) },
        Grips = new() { Hook = V(43, 35), Swing = -1.05f, Tilt = -.1f, Shift = V(-2, -2) },
        Holds = new() { Hook = V(46, 46), Swing = -1.1f };

    public static readonly Sheet[] All =
    [
        new("grapple_walk", 92, 84, Walk.Frames + 1, foot: (46, 2), (c, frame) => Walking(frame).Paint(c)),
        Act("climb", 108, frames: 18, Climbing),
        Act("rear", 108, ActFrames, k => GrappleBody.Mix(Holds, Rears, Eased(k, from: 0, to: .8f))),
        Act("grab", 108, ActFrames, Grabbing),
        Act("pull", 84, frames: 13, Pulling),
        Act("load", 88, ActFrames, k => GrappleBody.Mix(Grips, Holds, Eased(k, .1f, .9f)) with { Shift = V(0, -5 * Hump(k)) }),
        Act("turn", 88, ActFrames, Turning),
        new("grapple_haul", Wide, 84, Haul.Frames + 1, foot: (Wide / 2, 2), (c, frame) => Hauling(frame).Paint(c)),
    ];

    static Sheet Act(string name, int high, int frames, Func<float, GrappleBody> at) =>
        new($"grapple_{name}", Wide, high, frames, foot: (Wide / 2, 2), (c, frame) => at(frame / (frames - 1f)).Paint(c));

    static GrappleBody Walking(int frame) => Stands with
    {
        Shift = V(0, Walk.Bob(frame)), Hook = Stands.Hook + V(2 * Walk.Wave(frame), 1.5f * Walk.Wave(2 * frame, lag: .2f)),
        Swing = .1f * Walk.Wave(frame, lag: .2f), Foot = leg => Walk[frame + leg * Walk.Frames / 4],
    };

    /// <summary>The tree hangs behind it and bobs with it.</summary>
    static GrappleBody Hauling(int frame)
    {
        int bob = frame % 4 is 1 or 2 ? -1 : 0;
        return Holds with
        {
            Hook = V(-Holds.Hook.X, Holds.Hook.Y + bob), HookSide = -1, Shift = V(0, bob), Tilt = -.08f,
            Foot = leg => Haul[frame + leg * Haul.Frames / 4],
        };
    }

    /// <summary>The fore legs go up first, then the body. The game plays it backwards to climb down with the tree.</summary>
    static GrappleBody Climbing(float k)
    {
        float up = MathF.Round(Deck * Eased(k, .3f, .8f));
        return Holds with
        {
            Hook = Holds.Hook + V(0, up), Shift = V(0, up - 3 * Hump(k / .3f)), Tilt = .42f * Hump((k - .1f) / .8f),
            Foot = leg =>
            {
                bool fore = leg % 2 == 0;
                float from = (fore ? .12f : .42f) + leg / 2 * .08f, step = Eased(k, from, from + .4f);
                return V(7 * Hump(step), Deck * step);
            },
        };
    }

    static GrappleBody Grabbing(float k)
    {
        float thrown = Eased(k, 0, .55f);
        var body = GrappleBody.Mix(Rears, Grips, thrown);
        return body with { Hook = body.Hook + V(14, 16) * Hump(thrown) + V(4, 0) * Hump((k - .5f) / .5f) };
    }

    static GrappleBody Pulling(float k)
    {
        float heave = .5f - .5f * MathF.Cos(k * MathF.Tau);
        return Grips with { Shift = V(-2 - 5 * heave, -2 - 2 * heave), Tilt = -.1f + .2f * heave,
            Hook = Grips.Hook + V(-2, 1) * heave };
    }

    /// <summary>The turn: the creature steps around under its own hook.</summary>
    static GrappleBody Turning(float k) => Holds with
    {
        Facing = MathF.Cos(Eased(k, 0, 1) * MathF.PI), Shift = V(0, -2 * Hump(k)),
        Foot = leg => V(0, 5 * Hump(k) * Math.Max(0, MathF.Sin(k * 2 * MathF.Tau + leg * MathF.PI / 2))),
    };
}
