using static Tarnwel.RocketHatchData;

namespace Tarnwel;

// The panel on the rocket; the ring that fades in once the panel is open, and fills while a player holds the key for the launch;
// and the sign that replaces the little rocket in the ring while one player waits for the other.
public partial class LaunchHatch
{
    /// <summary>
    /// Columns in the ring's picture at which the two halves of the wait sign begin, and the row of their upper edge.
    /// </summary>
    const int GLYPH_X = 5, GLYPH_YOU_X = 11, GLYPH_Y = 6;

    /// <summary>Sum of the three colour channels from which a pixel of the ring belongs to its little rocket.</summary>
    const int GLYPH_WHITE = 601;

    /// <summary>The rocket's command module, the panel on it, and the ring, which is drawn in front of both.</summary>
    readonly SpriteRenderer cmd, hatch, ring;

    /// <summary>The little rocket alone, and the two halves of the wait sign.</summary>
    readonly SpriteRenderer[] signs;

    /// <summary>Returns the world x at which a ring without pictures is heard; null for the one on the rocket.</summary>
    readonly Func<float> heardAt;

    /// <summary>Frames of the panel as it opens, and of the ring as it fills; the ring's last one is dark.</summary>
    readonly Sprite[] shutF, ringF;
    readonly MotionSound openSound = new();

    /// <summary>The ring without the little rocket.</summary>
    Sprite ringBare;

    bool waitBuilt;

    /// <summary>Makes a panel and a ring on the rocket's command module.</summary>
    public LaunchHatch(SceneObject parent, SpriteRenderer cmd)
    {
        int order = cmd.Lives() ? cmd.Order : 0;
        (this.cmd, shutF, ringF) = (cmd, Tex.Frames("rocket_hatch"), Tex.Frames("rocket_ring"));
        hatch = parent.AddSprite("rocket_hatch", World.LitMaterial, order + 1, shown: false);
        ring = Unlit(parent, "rocket_ring", order + 3);
        signs = Array.ConvertAll(["rocket_ring_rocket", "rocket_ring_wait", "rocket_ring_wait2"], name =>
            Unlit(parent, name, order + 4));
    }

    /// <summary>Makes a ring without pictures: its owner paints it. It is heard at the x that the function returns.</summary>
    public LaunchHatch(Func<float> heardAt) => this.heardAt = heardAt;

    public void Destroy()
    {
        foreach (var picture in (SpriteRenderer[])[hatch, ring, .. signs]) picture.Alive()?.Object.Discard();
    }

    static SpriteRenderer Unlit(SceneObject parent, string name, int order) =>
        parent.AddSprite(name, World.UnlitMaterial, order, shown: false);

    void Place()
    {
        if (cmd.Alive()?.Sprite is not { } module) return;
        var topLeft = cmd.Object.Position + new Vector2(-module.Rect.W / 2, module.Rect.H);
        hatch.Enabled = open > 0 && shutF.Length > 0;
        if (hatch.Enabled)
        {
            hatch.Sprite = shutF[RocketGear.Frame(open, shutF.Length)];
            hatch.Object.Position = topLeft + new Vector2(PanelX + PanelW / 2f, -PanelY - PanelH);
        }
        PlaceRing(topLeft + new Vector2(RingX + 0.5f, -RingY - (RingSize + 1) / 2));
        openSound.Watch(open, topLeft.X + PanelX, "rocket_hatch_open", "rocket_hatch_close");
    }

    void PlaceRing(Vector2 at)
    {
        ring.Enabled = Show > 0 && ringF.Length > RingSteps;
        bool signed = ring.Enabled && wait > 0 && !Committed;
        foreach (var sign in signs) sign.Enabled = signed;
        if (!ring.Enabled) return;
        ring.Sprite = signed ? ringBare : ringF[Committed && !BlinkOn(blinkT) ? RingSteps : RingFrame];
        (ring.Color, ring.Object.Position) = (Color.White.WithAlpha(Show), at);
        if (!signed) return;
        float alpha = Ease.Smooth(wait) * Show;
        foreach (var sign in signs) sign.Object.Position = at;
        signs[0].Color = Color.White.WithAlpha(Show - alpha);
        (signs[1].Color, signs[2].Color) = (WaitSign.Me(waitT, alpha), WaitSign.You(waitT, alpha));
    }

    /// <summary>
    /// Makes pictures of the wait sign, the little rocket and the ring without it on first use; returns false if it can't.
    /// </summary>
    bool WaitReady()
    {
        if (waitBuilt) return ringBare != null;
        waitBuilt = true;
        if (Bare || ringF.Length == 0 || Tex.Pixels(ringF[0], out int w, out int h) is not { } px) return false;

        static bool Glyph(Color32 c) => c.A > 0 && c.R + c.G + c.B >= GLYPH_WHITE;
        Sprite Made(Color32[] pixels)
        {
            var sprite = Sprite.Painted("rocket_ring_part", w, h, ringF[0].Pivot, pixels);
            OwnedAssets.Hold(ring.Object, sprite.Texture, sprite);
            return sprite;
        }

        ringBare = Made(Array.ConvertAll(px, c => Glyph(c) ? default : c));
        signs[0].Sprite = Made(Array.ConvertAll(px, c => Glyph(c) ? c : default));
        signs[1].Sprite = Made(WaitSign.Pixels(second: false, w, h, GLYPH_X, GLYPH_Y));
        signs[2].Sprite = Made(WaitSign.Pixels(second: true, w, h, GLYPH_YOU_X, GLYPH_Y));
        return true;
    }
}
