using static Tarnwel.OozeBodyData;

namespace Tarnwel;

// Values for the shader that paints the body. The canvas under it holds only fine detail.
public sealed partial class SaltOozeOut
{
    /// <summary>Pixels from the den's front edge into the den at which the canvas begins and ends.</summary>
    const int CX0 = 100, CX1 = 340;

    /// <summary>Width and height of the canvas in pixels.</summary>
    const int CW = CX1 - CX0, CH = 210;

    /// <summary>Seconds that a hit flashes.</summary>
    const float FLASH_TIME = 0.22f;

    /// <summary>Half the width of the ooze's snout in pixels. The gap squeezes it as it does the body's lumps.</summary>
    const float SNOUT = 20;

    static readonly int LUMPS = Shaders.Id("_OzA"), MAW = Shaders.Id("_Maw"), MAW_K = Shaders.Id("_MawK"),
        CRUST = Shaders.Id("_CrA"), HIT = Shaders.Id("_Hit"), HOLE_A = Shaders.Id("_HoA"), HOLE_B = Shaders.Id("_HoB"),
        HOLES = Shaders.Id("_HoN"), STONE = Shaders.Id("_Stone"), CLOCK = Shaders.Id("_Clock"), MOOD = Shaders.Id("_Mood");

    Texture tex;
    SpriteRenderer sr;

    /// <summary>The canvas's lower left corner in the world.</summary>
    Vector2 Corner => new(W(left ? CX1 : CX0), 0);

    void BuildCanvas(int order)
    {
        tex = new(CW, CH, PixelKind.Byte);
        tex.Apply();
        var sprite = Sprite.Whole(tex, Vector2.Zero);
        OwnedAssets.Hold(Object, sprite, tex);
        Object.Position = Corner;
        sr = Object.AddSprite("body", Assets.Load<Material>("Materials/OozeFlesh"), order, sprite, shown: false);
        sr.Values.Set("_OzN", BODY.Length);
        sr.Values.Set("_CrN", CELLS);
        sr.Values.Set("_MaskP", MASK.Select(p => new Vector4(W(p), 0, 0)).ToArray());
        sr.Values.Set("_MaskN", MASK.Length);
    }

    /// <summary>Tells the shader how the body looks now.</summary>
    /// <param name="sinceDeath">Seconds since the ooze's death; below 0 while it lives.</param>
    void FeedShader(float now, float sinceDeath)
    {
        var values = sr.Values;
        values.Set(LUMPS, lumps);
        values.Set(CRUST, crust);
        values.Set(HOLE_A, holeA);
        values.Set(HOLE_B, holeB);
        values.Set(HOLES, holesOpen);
        values.Set(HIT, new Vector4(hitAt, Maths.Clamp01(1 - (now - lastHit) / FLASH_TIME), 0));
        values.Set(STONE, Ease.Smooth((sinceDeath - DIE_STONE) / STONE_TIME));
        values.Set(CLOCK, clock);
        values.Set(MOOD, new Vector4(rage, FogSwell(now), bend, 0));
        FeedMaw(Ease.Smooth(sinceDeath / DIE_FREEZE));
    }

    /// <summary>Tells the shader how the maw looks now. It gapes wider while the ooze rages, and narrows in a chew.</summary>
    /// <param name="frozen">How far the ooze has turned into a statue, which doesn't chew, from 0 to 1.</param>
    void FeedMaw(float frozen)
    {
        var at = Pose(MAW_AT);

        // Share of the snout's width for which the gap has room.
        float room = Math.Min(GapHalf(at.Y) * GAP_GIVE / SNOUT, 1);
        at = Squeezed(at, Math.Max(free, room));

        // How far the maw is open, the jaws are closed in a chew, the jaw is moved in grinding, and the lips are crusted.
        float open = Ease.Smooth((rise - 0.55f) / 0.35f), chew = Chew() * (1 - frozen);
        float grind = 0.5f * chew + 0.15f * Maths.Sin(0.5f * clock) + 1.2f * rage * Maths.Sin(8 * clock);
        float crusted = Maths.Share(0.3f, 0.7f, Level(Nearest(at)));

        var gape = new Vector2((1 + 0.3f * rage) * (1 + 0.1f * chew), (1 + 0.45f * rage) * (1 - 0.5f * chew));
        var radii = MAW_R * gape * Maths.Lerp(0.5f, 1, open);
        sr.Values.Set(MAW, new Vector4(W(at.X), at.Y + 1.5f * chew, radii.X, radii.Y));
        sr.Values.Set(MAW_K, new Vector4(open, grind, left ? 1 : 0, crusted));
    }
}
