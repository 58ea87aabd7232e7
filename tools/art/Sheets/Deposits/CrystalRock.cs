using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// A broken ring of stone over a crystal of energy: closed, dug open, and the crystal from full to drained. Only the ring's two
/// ends are high.
/// </summary>
static class CrystalRock
{
    const int Wide = 64, High = 42;

    /// <summary>Frames in which the closed rock pulses.</summary>
    const int PulseFrames = 12;

    /// <summary>Frames in which the rock is dug open.</summary>
    const int DigFrames = 12;

    /// <summary>Frames in which the crystal drains, from full to empty.</summary>
    const int DrainFrames = 13;

    /// <summary>Frames in which the rock grows again.</summary>
    const int GrowFrames = 8;

    /// <summary>Frames in which the last stones fall off a crystal that has just been dug out.</summary>
    const int ShedFrames = 7;

    /// <summary>Pixels by which the lid rises while the rock grows again.</summary>
    const int LidRise = 14;

    /// <summary>Height of the crystal's highest shard.</summary>
    const int CrystalHigh = 27;

    /// <summary>The crystal: x of each shard's foot and of its tip, its height, and half its width; back to front.</summary>
    static readonly (float Foot, float Tip, float High, float Half)[] Shards =
        [(-5, -12, 17, 3), (6, 13, 19, 3.5f), (0, 1, CrystalHigh, 5), (-3, -6, 14, 3), (5, 7, 12, 3)];

    /// <summary>
    /// Middle, half width and height of the ring's stones, back to front: the ends, which stay, the lid, and what lies in front of
    /// it.
    /// </summary>
    static readonly (float X, float Half, float High)[]
        Ends = [(-23, 6, 22), (24, 5, 19), (-16, 5, 12), (17, 5, 11), (-28, 3, 8), (28, 3, 7)],
        Lid = [(-9, 7, 11), (10, 7, 11)], Front = [(-12, 5, 7), (12, 5, 6), (-3, 4, 4), (4, 5, 4)];

    /// <summary>Points of the crystal, like Shards: in the lid's cleft, and in winter also in the high ends.</summary>
    static readonly (float Foot, float Tip, float High, float Half)[]
        Points = [(-3, -6, 11, 2.5f), (5, 9, 10, 2.5f), (1, 1, 12.5f, 3)], EndPoints = [(-21, -19, 23, 2.5f), (23, 21, 21, 2.5f)];

    public static readonly Sheet[] Sheets = [.. Bedrock.All.SelectMany(Look)];

    static Sheet[] Look(Bedrock rock) =>
    [
        Make("rock_raw" + rock.BiomeSuffix, PulseFrames,
            (c, i) => Closed(c, rock, sunk: 0, glow: Timing.Wave(i, PulseFrames) * .5f + .5f)),
        Make("rock_open" + rock.BiomeSuffix, DigFrames, (c, i) => Opening(c, rock, done: i / (float)DigFrames)),
        Make("rock_crystal" + rock.BiomeSuffix, DrainFrames, (c, i) => Bare(c, rock, full: 1 - i / (DrainFrames - 1f))),
        Make("rock_grow" + rock.BiomeSuffix, GrowFrames,
            (c, i) => Closed(c, rock, sunk: (1 - (i + 1f) / GrowFrames) * LidRise, glow: 0)),
        Make("rock_shed" + rock.BiomeSuffix, ShedFrames, (c, i) =>
        {
            Bare(c, rock, full: 1);
            Falling(c, rock, done: (i + 1f) / ShedFrames);
        }),
    ];

    static Sheet Make(string name, int frames, Action<Canvas, int> paint) =>
        new(name, Wide, High, frames, foot: (Wide / 2, 0), paint);

    static Form AboveGround => Box(-60, 0, 120, 80);

    /// <summary>Pixels by which a stone leans inwards for each pixel of its height and of its distance from the middle.</summary>
    const float Lean = -.006f;

    /// <summary>Pixels by which the two high ends are higher in winter (OnSeaBed), where snow lies high around them.</summary>
    static float Lift(Bedrock rock) => rock.OnSeaBed ? 8 : 0;

    static void Stones(Canvas c, Bedrock rock, (float X, float Half, float High)[] stones, float sunk = 0)
    {
        var p = new Piece(-Wide / 2, 0, Wide, High);
        foreach (var (x, half, high) in stones) rock.Crag(p, x, half, high: high > 15 ? high + Lift(rock) : high, lean: x * Lean);
        if (!rock.OnSeaBed) p.Dust(rock.Covered * .5f, rock.Cover, splash: 4);
        p.Put(c, V(0, -sunk));
    }

    /// <param name="sunk">Pixels by which the lid is below its place.</param>
    /// <param name="glow">How brightly the crystal shines through the cleft, from 0 to 1.</param>
    static void Closed(Canvas c, Bedrock rock, float sunk, float glow)
    {
        PaintLid(c, rock, sunk, glow);
        Stones(c, rock, Ends);
        if (rock.OnSeaBed) PaintEndPoints(c, grown: 1 - sunk / LidRise, glow);
        if (glow > .2f) c.Lamps.Add(new(V(0, 8), Ramp.Energy[Tone.Base], Scale: .5f, Power: glow * .5f, Halo: 12));
    }

    /// <summary>In winter drifts hide the rock's middle, so the crystal also looks out of the ends, until it opens.</summary>
    static void PaintEndPoints(Canvas c, float grown, float glow = 0)
    {
        foreach (var (foot, tip, high, half) in EndPoints)
            if (grown > .3f) Shard(c, V(foot, 13), V(tip, 13 + (high - 13) * grown), half, line: High, glow - .5f);
    }

    /// <summary>The lid, with the crystal's points in the cleft between its stones.</summary>
    static void PaintLid(Canvas c, Bedrock rock, float sunk = 0, float glow = 0)
    {
        Stones(c, rock, Lid, sunk);
        foreach (var (foot, tip, high, half) in Points)
            Shard(c, V(foot, -sunk), V(tip, high - sunk), half, line: High, glow - .5f);
        Stones(c, rock, Front, sunk);
    }

    /// <summary>The lid crumbles, and the crystal pushes up through it.</summary>
    static void Opening(Canvas c, Bedrock rock, float done)
    {
        Bare(c, rock, full: 1, sunk: CrystalHigh * (1 - done));
        var lid = c.Layer();
        PaintLid(lid, rock);
        lid.Repaint((x, y, ramp) =>
        {
            // A pixel's height as a share of the lid's, made ragged: the lid goes from the top down.
            float high = y / 13f + (Noise.Hash((x + 60) / 5, y / 4, seed: 4) - .5f) * .4f;
            return high > 1.15f - done * .9f ? null : ramp;
        });
        c.ClearUnder(lid);
        c.Lay(lid);
        if (rock.OnSeaBed) PaintEndPoints(c, grown: 1 - done);
    }

    /// <summary>The crystal in its ring. It drains from its tips down, and once it is empty it breaks.</summary>
    static void Bare(Canvas c, Bedrock rock, float full, float sunk = 0)
    {
        foreach (var (foot, tip, high, half) in Shards)
            if (full > 0) Shard(c, V(foot, -sunk), V(tip, high - sunk), half, full * (CrystalHigh + 2) - sunk);
            else Shard(c, V(foot, 0), Vector2.Lerp(V(foot, 0), V(tip, high), 10 / high), half, line: 0);
        Stones(c, rock, Ends);
        if (full > 0) c.Lamps.Add(new(V(0, 10), Ramp.Energy[Tone.Base],
            Scale: .35f + full * .55f, Power: .5f + full * .4f, Halo: 8 + full * 16));
    }

    /// <summary>A pillar with a slanted point: below the line it shines, above it is dull glass.</summary>
    /// <param name="glow">Tones by which its light is brighter.</param>
    static void Shard(Canvas c, Vector2 foot, Vector2 tip, float half, float line, float glow = 0)
    {
        Vector2 along = Vector2.Normalize(tip - foot), side = V(along.Y, -along.X) * half, neck = tip - along * half * 1.8f,
            ridge = side * -.2f;
        Form body = Slab(foot - side, neck - side, tip, neck + side * .9f, foot + side),
            face = Slab(foot - side, neck - side, tip, neck + ridge, foot + ridge);
        c.Paint(body, HeartRamps.Unlit, Relief.Strong);
        c.Paint(face, HeartRamps.Unlit.Brighter(1), Relief.None);
        c.Line(foot + ridge, neck + ridge, HeartRamps.Unlit, Tone.High);
        var lit = Box(-60, 0, 120, Math.Max(line, 0.01f));
        c.Paint(body.And(lit), Ramp.Energy.Brighter(glow - 1), Relief.None);
        c.Paint(face.And(lit), Ramp.Energy.Brighter(glow), Relief.None);
        for (float y = Math.Max(foot.Y, 1); y < Math.Min(neck.Y, line); y++)
        {
            var at = Vector2.Lerp(foot + ridge, neck + ridge, (y - foot.Y) / (neck.Y - foot.Y));
            c.Dot(at.X, y, Ramp.Energy, Tone.High);
        }
    }

    /// <summary>The last stones tip over to both sides.</summary>
    static void Falling(Canvas c, Bedrock rock, float done)
    {
        for (int i = 0; i < 6 && done < 1; i++)
        {
            int side = i % 2 * 2 - 1;
            var at = V(side * (5 + i + done * (9 + i * 2)), (8 + i * 3) * (1 - done * done));
            c.Paint(Pod(at, 5 - i * .4f, 4.5f - i * .3f, boxy: 2.6f).And(AboveGround), rock.Stone, Relief.Strong);
        }
    }
}
