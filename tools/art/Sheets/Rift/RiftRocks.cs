using static Tarnwel.Art.Form;
using static Tarnwel.Art.RiftRamps;
using static Tarnwel.RiftSealData;

namespace Tarnwel.Art;

/// <summary>The rocks that seal the maw, the dark wall of rubble that rises behind them, and both when all is still.</summary>
static class RiftRocks
{
    const int High = 230;

    public static readonly Sheet Rocks = new("rift_seal_rocks", CellW, CellH, Kinds, foot: (CellW / 2, 0), Rock, outlined: false);
    public static readonly Sheet[] Backs = RiftEnds.Both("rift_seal_back", BackW, High, Stages, Wall);
    public static readonly Sheet[] Piles = RiftEnds.Both("rift_seal_done", DoneW, High, frames: 1, (c, _, side) => Pile(c, side));

    /// <summary>The x at which the wall's middle lies. At the left end the game counts columns from the other side.</summary>
    static int WallMiddle(int side) => (side < 0 ? RiftLair.Wide - BackXL : BackX) - RiftLair.Origin;

    /// <summary>A block with a few flat faces. Some are splinters of the skull.</summary>
    static void Rock(Canvas c, int kind)
    {
        const int Faces = 6;
        float half = RiftRockfall.Width(kind) / 2f;
        var radii = V(half, Math.Min(CellH / 2f - 1, half * (.68f + Noise.Roll(kind, 1) * .22f)));
        var (stuff, bias) = kind % 8 == 4 ? (Skull, -.16f) : (Crag, Noise.Roll(kind, 2) * .16f - .1f);
        var r = new BossRelief(-CellW / 2, CellW, CellH);
        r.Each(V(-CellW / 2, 0), V(CellW / 2, CellH), (p, _) =>
        {
            var q = (p - V(0, radii.Y + 1)) / radii;
            float z = half * (.62f + q.X * (Noise.Roll(kind, 3) - .6f) * .6f + q.Y * (Noise.Roll(kind, 7) - .5f) * .4f);
            for (int face = 0; face < Faces; face++)
            {
                float turn = (face + Noise.Hash(kind, face, seed: 4) * .7f) * MathF.Tau / Faces + kind;
                float inside = .72f + Noise.Hash(kind, face, seed: 5) * .2f - Vector2.Dot(q, Toward(turn));
                if (inside < 0 || MathF.Abs(q.X) > 1 || MathF.Abs(q.Y) > 1) return default;
                z = Math.Min(z, inside * half * (.8f + Noise.Hash(kind, face, seed: 6) * .7f));
            }
            bool seam = half > 11 && BossRelief.NearestPoint(p / V(19, 12), kind).Border < .06f
                && Noise.At(p.X * .1f, p.Y * .1f, kind) > .45f;
            float grain = (Noise.At(p.X * .2f + 9, p.Y * .5f, kind) - .5f) * .1f;
            return new(stuff, z, bias + q.Y * .07f + grain - (seam ? .2f : 0), Part: 1);
        });
        r.Paint(c);
    }

    /// <summary>A wall that rises stone by stone, just behind the top of the pile.</summary>
    static void Wall(Canvas c, int stage, int side)
    {
        // Columns of the boss's model that the opening takes up, with some to spare.
        const int Left = 90, Wide = 160;
        var size = V(13, 10);
        float top = stage == Stages - 1 ? High : RiftRockfall.PileHeight(BackT[stage]) + 2;
        var r = new BossRelief(Left, Wide, High);
        r.Each(V(Left, 0), V(Left + Wide, High), (p, _) =>
        {
            var (id, off, border) = BossRelief.NearestPoint(p / size, seed: 3);
            var stone = p - off * size;
            bool inMaw = RiftLair.Opening.NormalAt(p) != null || RiftLair.Opening.NormalAt(stone) != null;
            return inMaw && stone.Y < top ? new(Crag, Math.Min(border * 9, 3) + Noise.Roll(id) * 4, -.2f, id) : default;
        });
        RiftEnds.Facing(r, WallMiddle(side), side, c).Paint(c);
    }

    /// <summary>Pixel for pixel what the game has piled up: the first to land lie in front.</summary>
    static void Pile(Canvas c, int side)
    {
        const int Middle = DoneX - RiftLair.Origin;
        var wall = new Canvas(BackW, High, BackW / 2, footY: 0);
        Wall(wall, Stages - 1, side);
        RiftEnds.Copy(wall, c, (WallMiddle(side) - Middle) * side, 0);
        foreach (var rock in RiftRockfall.Rocks.OrderByDescending(rock => rock.RestsAt))
        {
            var one = new Canvas(CellW, CellH, CellW / 2, footY: 0);
            Rock(one, rock.Kind);
            RiftEnds.Copy(one, c, ((int)rock.To.X - Middle) * side, (int)rock.To.Y);
        }
    }
}
