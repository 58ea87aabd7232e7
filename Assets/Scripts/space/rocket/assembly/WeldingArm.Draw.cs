namespace Tarnwel;

sealed partial class WeldingArm
{
    const float CAR_HALF_W = 4, CAR_HALF_H = 5, TELESCOPED = 1.01f;

    /// <summary>Changes of the torch's flame in a second.</summary>
    const float FLICKER = 20;

    static readonly Color32 FLAME = new(255, 230, 150);

    public void Draw(PixCanvas c, float clock)
    {
        float y = joints[0].Y;
        c.Box(RAIL_X - CAR_HALF_W, y - CAR_HALF_H, RAIL_X + CAR_HALF_W, y + CAR_HALF_H, 2);
        c.Shade(PixCanvas.STEEL_D, round: false);
        c.Hazard(RAIL_X - CAR_HALF_W + 1, RAIL_X + CAR_HALF_W - 1, y, 1);
        for (int i = 0; i < SEG.Length; i++)
        {
            var (from, to, thick) = (joints[i], joints[i + 1], i == 0 ? 3 : 2);
            var sleeve = stretch > TELESCOPED ? Maths.Lerp(from, to, 1 / stretch) : to;
            c.Seg(from.X, from.Y, sleeve.X, sleeve.Y, PixCanvas.ARM, thick);
            if (sleeve != to) c.Seg(sleeve.X, sleeve.Y, to.X, to.Y, PixCanvas.LIGHT, thick - 1);
        }
        for (int i = 0; i < SEG.Length; i++) c.Joint(joints[i].X, joints[i].Y, i == 0 ? 2 : 1.5f);
        DrawTorch(c, (int)(FLICKER * clock));
    }

    void DrawTorch(PixCanvas c, int flicker)
    {
        var along = Unit(Tip - joints[^2]);
        Vector2 Behind(float pixels) => Tip - pixels * along;
        void Dot(Vector2 at, Color32 color) => c.Dot(at.X, at.Y, color);

        c.Seg(Behind(6).X, Behind(6).Y, Behind(3).X, Behind(3).Y, PixCanvas.STEEL_D, 2);
        Dot(Behind(3), PixCanvas.COPPER[2]);
        Dot(Behind(2), PixCanvas.COPPER[3]);
        if (!Welding) return;
        Dot(Behind(1), PixCanvas.CYAN);
        Dot(Tip, PixCanvas.WHITE);
        Dot(Tip + new Vector2(flicker % 2 == 1 ? 1 : -1, 0), flicker % 3 == 0 ? PixCanvas.WHITE : FLAME);
        Dot(Tip + Vector2.UnitY, PixCanvas.CYAN);
    }
}
