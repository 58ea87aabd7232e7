namespace Tarnwel;

public sealed partial class DayBoardThermo
{
    // The thermometer's columns and rows are its own: they aren't those of DayBoardData.

    /// <summary>The column that lies at the board's x.</summary>
    const int CX = 62;

    /// <summary>The row at ground level. Rows count downwards.</summary>
    const int GROUND = 107;

    /// <summary>One layer of the thermometer's picture.</summary>
    sealed class Canvas
    {
        /// <summary>The thermometer's column that is the canvas's leftmost one.</summary>
        public const int FIRST_X = 104;

        /// <summary>Number of rows, from the ground up.</summary>
        public const int ROWS = 78;

        public readonly SpriteRenderer Sr;
        Texture tex;

        public Canvas(SceneObject root, string name, Material material, int order)
        {
            Sr = root.AddSprite(name, material, order);
            Clear(Width(units: 1));
            Push();
        }

        /// <summary>Empties the canvas and makes it this many pixels wide.</summary>
        public void Clear(int width)
        {
            if (tex?.Width != width) Resize(width);
            tex.Pixels.Clear();
        }

        void Resize(int width)
        {
            Sr.Sprite?.Discard();
            tex?.Discard();
            tex = new(width, ROWS) { Name = "thermo_" + Sr.Object.Name };
            Sr.Sprite = Sprite.Whole(tex, default);
            OwnedAssets.Hold(Sr.Object, tex, Sr.Sprite);
        }

        public void Push() => tex.Apply();

        /// <summary>Paints one pixel over what is there; does nothing outside the canvas.</summary>
        /// <param name="sx">The thermometer's column; sy is its row, counted downwards.</param>
        public void Put(float sx, float sy, Color color, float alpha = 1)
        {
            int x = Maths.FloorInt(sx) - FIRST_X, row = GROUND - Maths.FloorInt(sy);
            if (alpha <= 0 || x < 0 || x >= tex.Width || row is < 0 or >= ROWS) return;
            ref var pixel = ref tex.Pixels[row * tex.Width + x];
            Color old = pixel;
            pixel = (old.A > 0 ? Color.Lerp(old, color, alpha) : color).WithAlpha(Math.Max(Maths.Clamp01(alpha), old.A));
        }

        /// <summary>Fills a rectangle of pixels, the last column and row included.</summary>
        public void Box(int x0, int x1, int y0, int y1, Color color)
        {
            for (int y = y0; y <= y1; y++)
                for (int x = x0; x <= x1; x++) Put(x, y, color);
        }

        public void Row(int x0, int x1, int y, Color color) => Box(x0, x1, y, y, color);
        public void Column(int x, int y0, int y1, Color color) => Box(x, x, y0, y1, color);
    }
}
