namespace Tarnwel;

// The picture of the cracks in the dome's glass, without those pixels that welders have closed.
public partial class TreeCore
{
    /// <summary>
    /// Number of the frame of cracks that the last hit brought. As welders close the cracks, frames with fewer of them are shown, but
    /// in this one's colours.
    /// </summary>
    int crackPalette;

    Texture mendTex;
    Sprite mendSpr;

    /// <summary>
    /// What the picture was last painted for. Heat: the HeatStep of the pixel under the welder. Healed: number of closed pixels.
    /// Palette: frame that gives the colours. Level: the dome's. Rows: height in pixels of the glass that stands.
    /// </summary>
    (int Heat, int Healed, int Palette, int Frame, int Level, int Rows) mendKey;

    void ShowCracks()
    {
        if (!crackSr.Lives()) return;
        crackSr.Enabled = DomeLevel >= 1 && Cracks >= 1;
        if (!crackSr.Enabled) return;
        var sheet = Tex.Frames(TreeSheets.Cracks[DomeLevel]);
        if (sheet.Length == 0) return;
        int frame = Math.Min(Cracks, sheet.Length - 1);
        crackSr.Sprite = CrackMap is { } map && map.Frames == sheet.Length ? MendSprite(map, frame) : sheet[frame];
        crackSr.Object.LocalPosition = domeSr.Object.LocalPosition;
    }

    Sprite MendSprite(DomeCracks map, int frame)
    {
        if (!mendTex.Lives() || mendTex.Width != map.W || mendTex.Height != map.H) MakeMendSprite(map);
        int healed = frame == Cracks ? Healed : 0;
        bool toMend = frame == Cracks && healed < map.Order(frame).Length;
        int palette = Math.Clamp(Math.Max(frame, crackPalette), 0, map.Frames - 1);
        int heat = toMend ? HeatStep(Heat) : 0;
        int rows = Maths.RoundInt(OldDomeShare * map.H);
        var key = (heat, healed, palette, frame, DomeLevel, rows);
        if (key == mendKey) return mendSpr;
        mendKey = key;
        var pixels = mendTex.Pixels;
        map.Paint(pixels, frame, palette, healed);
        // The next pixel to be closed glows under the welder.
        if (heat > 0)
        {
            ref var hot = ref pixels[map.Order(frame)[healed]];
            hot = heat > 1 ? HEAL_HOT : Color.Lerp(hot, HEAL_HOT, 0.5f);
        }
        map.Shade(pixels);
        // Glass that is gone takes its cracks with it.
        pixels[(rows * map.W)..].Clear();
        mendTex.Apply();
        return mendSpr;
    }

    void MakeMendSprite(DomeCracks map)
    {
        mendSpr.Discard();
        mendTex.Discard();
        mendTex = new Texture(map.W, map.H) { Name = "dome_crack_mend" };
        mendSpr = Sprite.Whole(mendTex, map.PivotShare, map.Ppu);
        mendKey = default;
    }

    protected override void OnGone()
    {
        mendSpr.Discard();
        mendTex.Discard();
        gasLowSpr.Discard();
        gasLowTex.Discard();
    }
}
