namespace Tarnwel;

// The canvas that all layers of the backpack share. The cavity's cells lie on it mirrored when the backpack looks to the left.
public sealed partial class Backpack
{
    /// <summary>Pixels around the shell: beside, above and below it.</summary>
    const int PAD_SIDE = 2, PAD_TOP = 2, PAD_BOTTOM = 8;

    /// <summary>Size of the cavity in cells: width, height, and height with the throat on top.</summary>
    readonly int pw, ph, pt;

    /// <summary>ox, oy: place of the cavity on the canvas. cw, ch: size of the canvas.</summary>
    readonly int ox, oy, cw, ch;

    /// <summary>For each cell: whether it belongs to the cavity, and whether it is closed to what is drawn later in this frame.</summary>
    readonly bool[] cavity, taken;

    /// <summary>First and last column of the opening on top, and of the channel through the bottom.</summary>
    int inletFrom, inletTo = -1, chanFrom, chanTo;

    readonly Layer core, fx, shell, cover, nozzle;

    public (int W, int H) CanvasSize => (cw, ch);

    /// <summary>A picture as large as the canvas.</summary>
    sealed class Layer
    {
        /// <summary>Sorting order above the backpack's own.</summary>
        public readonly int Above;
        public readonly Color32[] Buf;
        public readonly Texture Tex;
        public readonly SpriteRenderer Picture;

        public Layer(Backpack pack, string name, int above, Material material)
        {
            Above = above;
            Buf = new Color32[pack.cw * pack.ch];
            Tex = new(pack.cw, pack.ch) { Name = "Backpack " + name };
            Picture = pack.root.AddSprite(name, material, pack.order + above, new(Tex, new(0, 0, pack.cw, pack.ch), default));
            OwnedAssets.Hold(pack.root, Tex, Picture.Sprite);
        }

        public void Clear() => Array.Clear(Buf);

        /// <summary>Shows what was painted, if it is anything new.</summary>
        public void Upload()
        {
            if (Tex.Pixels.SequenceEqual(Buf)) return;
            Buf.CopyTo(Tex.Pixels);
            Tex.Apply();
        }
    }

    void FindInlet()
    {
        inletFrom = pw;
        for (int i = 0; i < pw; i++)
        {
            if (!IsCavity(i, ph)) continue;
            inletFrom = Math.Min(inletFrom, i);
            inletTo = i;
        }
    }

    /// <summary>Finds the channel's columns: one if the nozzle is in the middle of a pixel, otherwise two.</summary>
    void FindChannel()
    {
        float x = Sim.NozzleX, column = MathF.Floor(x);
        if (Math.Abs(x - column - 0.5f) < 0.25f) chanFrom = chanTo = (int)column;
        else
        {
            chanTo = Maths.RoundInt(x);
            chanFrom = chanTo - 1;
        }
    }

    bool IsCavity(int i, int j) => i >= 0 && i < pw && j >= 0 && j < pt && cavity[i + j * pw];
    bool Taken(int i, int j) => i >= 0 && i < pw && j >= 0 && j < pt && taken[i + j * pw];
    bool Channel(int i, int j) => i >= chanFrom && i <= chanTo && j >= -Shape.Shell - 1 && j < 0;

    /// <summary>Returns the index of a cell in a layer's pixels; −1 beside the canvas.</summary>
    int At(int i, int j)
    {
        (int x, int y) = (i + ox, j + oy);
        if (x < 0 || x >= cw || y < 0 || y >= ch) return -1;
        return (facing < 0 ? cw - 1 - x : x) + y * cw;
    }

    void Put(Color32[] buf, int i, int j, Color32 c)
    {
        int k = At(i, j);
        if (k >= 0) buf[k] = c;
    }

    /// <summary>Mixes the share "a" of a colour into a pixel; an empty pixel takes the colour with this opacity.</summary>
    void Blend(Color32[] buf, int i, int j, Color c, float a)
    {
        int k = At(i, j);
        if (k < 0) return;
        Color old = buf[k];
        buf[k] = old.A <= 0.01f ? c.WithAlpha(a) : Color.Lerp(old, c, a).WithAlpha(old.A);
    }
}
