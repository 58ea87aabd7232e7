namespace Tarnwel;

public static partial class RiftArt
{
    /// <summary>A picture that is repainted while the game runs. Its sprite stands on its lower left corner.</summary>
    public sealed class Canvas
    {
        public readonly int W, H;

        /// <summary>Colours of the pixels, row by row from the bottom.</summary>
        public readonly Color32[] Buf;
        public readonly Sprite Sprite;

        public Canvas(int w, int h, string name)
        {
            (W, H, Buf) = (w, h, new Color32[w * h]);
            Sprite = Sprite.Whole(Texture.Painted(name, w, h, Buf), Vector2.Zero);
        }

        /// <summary>Returns the sprite, which is freed together with its owner.</summary>
        public Sprite SpriteFor(SceneObject owner)
        {
            OwnedAssets.Hold(owner, Sprite, Sprite.Texture);
            return Sprite;
        }

        public void Clear() => Array.Clear(Buf);
        public bool Holds(int x, int y) => (uint)x < W && (uint)y < H;

        /// <summary>Paints a pixel. Here rows count from the top.</summary>
        public void Put(int x, int y, Color32 c)
        {
            if (Holds(x, y)) Buf[(H - 1 - y) * W + x] = c;
        }

        /// <summary>Whether a pixel is painted. Rows count from the top, as in Put.</summary>
        public bool Has(int x, int y) => Holds(x, y) && Buf[(H - 1 - y) * W + x].A != 0;

        public void Apply()
        {
            Buf.CopyTo(Sprite.Texture.Pixels);
            Sprite.Texture.Apply();
        }
    }
}
