namespace Tarnwel;

public partial class TowerMarks
{
    /// <summary>White pictures, which are tinted for the lamps and their running lights.</summary>
    sealed record Shapes(Sprite Pixel, Sprite Lamp, Sprite Glow)
    {
        /// <summary>Radius of a lamp's halo, and size of its picture, in pixels.</summary>
        const int GLOW_R = 8, GLOW_SIZE = 2 * GLOW_R + 2;

        /// <summary>Alpha of the halo at the lamp.</summary>
        const float GLOW_A = 0.8f;

        /// <summary>Factor by which the halo is wider than high.</summary>
        const float GLOW_FLAT = 1.1f;

        /// <summary>Share of its colour that a lamp keeps while it is out.</summary>
        const float UNLIT = 0.28f;

        /// <summary>Brightness of a lamp's four pixels, from the upper left.</summary>
        static readonly float[] SHADE = [1, 0.85f, 0.85f, 0.65f];
        static readonly Color SOCKET = new Color32(40, 42, 52);

        public static Shapes Paint(SceneObject owner)
        {
            static Color32 LampAt(int x, int y) => Shaded(Color.White, dark: 0.75f, light: 1, x, y);
            var pixel = Sprite.Painted("tower_mark_pixel", 1, 1, default, (_, _) => Color.White);
            var lamp = Sprite.Painted("tower_mark_lamp", 2, 2, default, LampAt);
            var glow = Sprite.Painted("tower_mark_glow", GLOW_SIZE, GLOW_SIZE, new(0.5f), Halo);
            return new(Held(owner, pixel), Held(owner, lamp), Held(owner, glow));
        }

        /// <summary>Returns the picture of a lamp that is out, on its socket.</summary>
        public static Sprite Socket(SceneObject owner, Color color)
        {
            Color32 At(int x, int y) => y == 0 ? SOCKET : Shaded(color, dark: 0.7f * UNLIT, light: UNLIT, x, y - 1);
            return Held(owner, Sprite.Painted("tower_mark_cap", 2, 3, default, At));
        }

        /// <summary>Returns the colour of one of a lamp's four pixels, between its darkest and its lightest share.</summary>
        static Color Shaded(Color c, float dark, float light, int x, int y)
        {
            float k = Maths.Lerp(dark, light, SHADE[x + 2 * (1 - y)]);
            return new(c.R * k, c.G * k, c.B * k);
        }

        static Color32 Halo(int x, int y)
        {
            Vector2 from = new Vector2(x + 0.5f, y + 0.5f) - new Vector2(GLOW_SIZE / 2);
            float near = Math.Max(0, 1 - (from * new Vector2(1, GLOW_FLAT)).Length() / GLOW_R);
            // The halo leaves the lamp's own four pixels free.
            return Color.White.WithAlpha(Math.Abs(from.X) < 1 && Math.Abs(from.Y) < 1 ? 0 : GLOW_A * near * near);
        }

        static Sprite Held(SceneObject owner, Sprite sprite)
        {
            OwnedAssets.Hold(owner, sprite.Texture, sprite);
            return sprite;
        }
    }
}
