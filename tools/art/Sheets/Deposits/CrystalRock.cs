using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>A dome of stone over a crystal of energy: closed, dug open, and the crystal from full to drained.</summary>
static class CrystalRock
{
    const int Wide = 64, High = 42, Pulses = 12, Digs = 12, Charges = 13, Rises = 8, Sheds = 7;

    /// <summary>Foot, tip, height, half width, back to front.</summary>
    static readonly (float Foot, float Tip, float High, float Half)[] Shards =
        [(-5, -12, 17, 3), (6, 13, 19, 3.5f), (0, 1, 27, 5), (-3, -6, 14, 3), (5, 7, 12, 3)];

    public static readonly Sheet[] Sheets = [.. Bedrock.All.SelectMany(Look)];

    static Sheet[] Look(Bedrock rock) =>
    [
        Make("rock_raw" + rock.Tint, Pulses, (c, i) => Dome(c, rock, 0, Timing.Wave(i, Pulses) * .5f + .5f)),
        Make("rock_open" + rock.Tint, Digs, (c, i) => Opening(c, rock, i / (float)Digs)),
        Make("rock_crystal" + rock.Tint, Charges, (c, i) => Bare(c, rock, 1 - i / (Charges - 1f))),
        Make("rock_grow" + rock.Tint, Rises, (c, i) =>
        {
            Rim(c, rock);
            Dome(c, rock, (1 - (i + 1f) / Rises) * 32, 0);
        }),
        Make("rock_shed" + rock.Tint, Sheds, (c, i) =>
        {
            Bare(c, rock, 1);
            Falling(c, rock, (i + 1f) / Sheds);
        }),
    ];

    static Sheet Make(string name, int frames, Action<Canvas, int> paint) => new(name, Wide, High, frames, (Wide / 2, 0), paint);

    static Form Above => Box(-60, 0, 120, 80);

    /// <summary>The closed rock; light comes and goes in its cracks.</summary>
    static void Dome(Canvas c, Bedrock rock, float sunk, float glow)
    {
        var p = new Piece(-Wide / 2, 0, Wide, High);
        (int X, int Half, int High)[] crags = [(-13, 10, 20), (14, 10, 18), (0, 13, 30), (-22, 6, 9), (23, 5, 8), (8, 6, 10)];
        foreach (var (x, half, high) in crags) rock.Crag(p, x, half, high, x * .012f);
        p.Dust(rock.Covered * .5f, rock.Cover, 4);
        p.Put(c, V(0, -sunk));
        foreach (var (x, y, dx, dy) in ((int, int, int, int)[])[(-4, 23, 3, -8), (-1, 15, -4, -7), (6, 18, 3, -7),
            (-14, 12, 2, -6), (17, 11, -3, -5)])
        {
            if (y + dy - sunk < 1) continue;
            var at = V(x, y - sunk);
            c.Line(at, at + V(dx, dy), glow > .2f ? Ramp.Energy : Ramp.Hose, glow > .2f ? 1 + (int)(glow * 2.4f) : 1);
        }
        if (glow > .2f) c.Lamps.Add(new(V(0, 14), Ramp.Energy[Ramp.Base], .5f, glow * .5f, 12));
    }

    static void Opening(Canvas c, Bedrock rock, float k)
    {
        Bare(c, rock, 1);
        var closed = c.Layer();
        Dome(closed, rock, 0, .9f);
        closed.Become((x, y, ramp) => y / 29f + (Noise.Hash((x + 60) / 5, y / 4, 4) - .5f) * .4f > 1.15f - k * .9f ? null : ramp);
        c.Clear(closed);
        c.Lay(closed);
    }

    /// <summary>The crystal among what is left of the rock; it drains from its tips down.</summary>
    static void Bare(Canvas c, Bedrock rock, float full)
    {
        foreach (var (foot, tip, high, half) in Shards) Shard(c, V(foot, 0), V(tip, high), half, full * 29);
        Rim(c, rock);
        if (full > 0) c.Lamps.Add(new(V(0, 10), Ramp.Energy[Ramp.Base], .35f + full * .55f, .5f + full * .4f, 8 + full * 16));
    }

    static void Rim(Canvas c, Bedrock rock)
    {
        var p = new Piece(-Wide / 2, 0, Wide, High);
        foreach (var (x, size) in ((float, float)[])[(-15, 7), (16, 7), (-23, 4), (24, 3.5f), (-8, 4), (9, 4.5f), (1, 2.5f)])
            rock.Crag(p, x, size, size * 1.2f, x * .015f);
        p.Put(c);
    }

    /// <summary>A pillar with a slanted point: below the line it shines, above it is dull glass.</summary>
    static void Shard(Canvas c, Vector2 foot, Vector2 tip, float half, float line)
    {
        Vector2 along = Vector2.Normalize(tip - foot), side = V(along.Y, -along.X) * half, neck = tip - along * half * 1.8f,
            ridge = side * -.2f;
        Form body = Slab(foot - side, neck - side, tip, neck + side * .9f, foot + side), face = Slab(foot - side, neck - side,
            tip, neck + ridge, foot + ridge);
        c.Paint(body, HeartRamps.Dead, 0, Join.Deep);
        c.Paint(face, HeartRamps.Dead, 1, Join.None);
        c.Line(foot + ridge, neck + ridge, HeartRamps.Dead, 4);
        var lit = Box(-60, 0, 120, Math.Max(line, 0.01f));
        c.Paint(body.And(lit), Ramp.Energy, -1, Join.None);
        c.Paint(face.And(lit), Ramp.Energy, 0, Join.None);
        for (float y = Math.Max(foot.Y, 1); y < Math.Min(neck.Y, line); y++)
        {
            var at = Vector2.Lerp(foot + ridge, neck + ridge, (y - foot.Y) / (neck.Y - foot.Y));
            c.Dot(at.X, y, Ramp.Energy, 4);
        }
    }

    /// <summary>The last stones tip over to both sides.</summary>
    static void Falling(Canvas c, Bedrock rock, float k)
    {
        for (int i = 0; i < 6 && k < 1; i++)
        {
            int side = i % 2 * 2 - 1;
            var at = V(side * (5 + i + k * (9 + i * 2)), (8 + i * 3) * (1 - k * k));
            c.Paint(Pod(at, 5 - i * .4f, 4.5f - i * .3f, 2.6f).And(Above), rock.Stone, 0, Join.Deep);
        }
    }
}
