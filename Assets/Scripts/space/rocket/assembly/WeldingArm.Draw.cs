namespace Tarnwel;

sealed partial class WeldingArm
{
    /// <summary>Half the width and half the height, in pixels, of the car that carries the arm along its rail.</summary>
    const float CAR_HALF_W = 4, CAR_HALF_H = 5;

    /// <summary>Length, as a multiple of the usual one, from which the segments are drawn slid out.</summary>
    const float TELESCOPED = 1.01f;

    /// <summary>How often per second the torch's flame changes.</summary>
    const float FLICKER = 20;

    /// <summary>Pixels across each segment, without its outline.</summary>
    static readonly int[] THICK = [4, 3, 3];

    static readonly Color32 FLAME = new(255, 230, 150), INK = new(28, 26, 36);

    static readonly Color32[] OUTLINE = [INK, INK, INK, INK];
    static readonly Color32[] PAINT = [new(150, 100, 52), new(184, 134, 56), new(232, 186, 72), new(255, 224, 140)];

    public void Draw(PixCanvas c, float clock)
    {
        float y = joints[0].Y;
        c.Box(RAIL_X - CAR_HALF_W, y - CAR_HALF_H, RAIL_X + CAR_HALF_W, y + CAR_HALF_H, cut: 2);
        c.Shade(PixCanvas.STEEL_D, round: false);
        c.Hazard(RAIL_X - CAR_HALF_W + 1, RAIL_X + CAR_HALF_W - 1, y, h: 1);
        for (int i = 0; i < SEGMENT_LENGTHS.Length; i++)
        {
            var (from, to) = (joints[i], joints[i + 1]);
            var sleeve = stretch > TELESCOPED ? Maths.Lerp(from, to, 1 / stretch) : to;
            if (sleeve != to) Limb(c, sleeve, to, PixCanvas.LIGHT, THICK[i] - 1);
            Limb(c, from, sleeve, PAINT, THICK[i]);
        }
        for (int i = 0; i < SEGMENT_LENGTHS.Length; i++) c.Joint(joints[i].X, joints[i].Y, THICK[i] - 0.5f);
        DrawTorch(c, (int)(FLICKER * clock));
    }

    /// <summary>Draws an outlined segment.</summary>
    static void Limb(PixCanvas c, Vector2 from, Vector2 to, Color32[] ramp, int thick)
    {
        c.Seg(from.X, from.Y, to.X, to.Y, OUTLINE, thick + 2);
        c.Seg(from.X, from.Y, to.X, to.Y, ramp, thick);
    }

    void DrawTorch(PixCanvas c, int flicker)
    {
        var along = DirectionOf(Tip - joints[^2]);
        Vector2 Behind(float pixels) => Tip - pixels * along;
        void Dot(Vector2 at, Color32 color) => c.Dot(at.X, at.Y, color);

        Limb(c, Behind(6), Tip, PixCanvas.STEEL_D, 2);
        Dot(Behind(3), PixCanvas.COPPER[2]);
        Dot(Behind(2), PixCanvas.COPPER[3]);
        if (!Welding) return;
        Dot(Behind(1), PixCanvas.CYAN);
        Dot(Tip, PixCanvas.WHITE);
        Dot(Tip + new Vector2(flicker % 2 == 1 ? 1 : -1, 0), flicker % 3 == 0 ? PixCanvas.WHITE : FLAME);
        Dot(Tip + Vector2.UnitY, PixCanvas.CYAN);
    }
}
