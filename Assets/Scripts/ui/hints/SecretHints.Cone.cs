namespace Tarnwel;

// A faint cone of light joins a hint's hologram to the point that casts it.
public sealed partial class SecretHints
{
    /// <summary>Pixels of the cone's picture: its height, and its widths at the top and at the foot.</summary>
    const int CONE_H = 64, CONE_TOP = 34, CONE_FOOT = 3;

    /// <summary>Opacity of a cone whose hologram is shown in full.</summary>
    const float CONE_ALPHA = 0.35f;

    public static SpriteRenderer MakeCone(SceneObject parent, int order)
    {
        var cone = parent.AddSprite("HintCone", World.UnlitMaterial, order, shown: false);
        // Sun shafts shine through it.
        SunShafts.Clear(cone.Object);
        cone.Object.Add<ConeFx>().Init(cone);
        return cone;
    }

    /// <summary>Stretches a cone between two heights of the world, as bright as its hologram is shown.</summary>
    /// <param name="from">Height of the point that casts the hologram, below "to".</param>
    public static void Beam(SpriteRenderer cone, HintHolo holo, float x, float from, float to, int order)
    {
        if (!cone.Lives()) return;
        cone.Enabled = holo.Visible;
        if (!holo.Visible) return;
        cone.Object.Position = new(x, (from + to) / 2);
        cone.Object.Scale = new(1, Math.Max(1, to - from) / CONE_H);
        float flicker = Maths.Lerp(0.85f, 1, Maths.Perlin((float)Time.Now * 5, 0.7f));
        (cone.Color, cone.Order) = (holo.Tint.WithAlpha(holo.Shown * CONE_ALPHA * flicker), order);
    }

    /// <summary>Repaints a cone while it is seen: its scan lines run, and some rows slip.</summary>
    public sealed class ConeFx : Component
    {
        /// <summary>Share of the cone's height above which it fades, and the share of its rows that slip aside.</summary>
        const float TOP_FADE = 0.6f, SLIPS = 0.12f;

        /// <summary>Seconds between two paintings, and rows per second of the scan lines.</summary>
        const float REDRAW = 1 / 24f, SCROLL_SPEED = 14;

        SpriteRenderer sr;
        Texture tex;
        float redrawT, scroll;

        public void Init(SpriteRenderer cone)
        {
            (sr, tex) = (cone, new(CONE_TOP, CONE_H));
            sr.Sprite = Sprite.Whole(tex, new(0.5f, 0.5f));
            OwnedAssets.Hold(Object, tex, sr.Sprite);
            Draw();
        }

        protected override void OnFrame()
        {
            if (!sr.Lives() || !sr.Enabled) return;
            scroll += SCROLL_SPEED * Time.Delta;
            redrawT -= Time.Delta;
            if (redrawT > 0) return;
            redrawT = REDRAW;
            Draw();
        }

        void Draw()
        {
            var px = tex.Pixels;
            for (int row = 0; row < CONE_H; row++)
            {
                float t = row / (CONE_H - 1f), half = Maths.Lerp(CONE_FOOT, CONE_TOP, t) / 2;
                float alpha = Maths.Lerp(0.35f, 1, t) * (1 - Ease.Smooth(Maths.Share(TOP_FADE, 1, t)));
                Color32 light = Color.White.WithAlpha((row + (int)scroll) % 2 == 1 ? alpha * 0.7f : alpha);
                int shift = SharedRandom.Chance(SLIPS) ? SharedRandom.Side : 0;
                for (int x = 0; x < CONE_TOP; x++)
                    px[row * CONE_TOP + x] = Math.Abs(shift + x + 0.5f - CONE_TOP / 2) < half ? light : default;
            }
            tex.Apply();
        }
    }
}
