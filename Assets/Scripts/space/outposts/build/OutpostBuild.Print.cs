namespace Tarnwel;

public partial class OutpostBuild
{
    /// <summary>A building that grows from the ground: a frame is welded row by row, and the skin is stretched over it.</summary>
    sealed class Print
    {
        /// <summary>Rows by which the skin stays behind the frame, and rows below the skin's edge that are still hot.</summary>
        const int SKIN_LAG = 6, SEAM_HOT = 6;

        /// <summary>Seconds in which a row of the frame cools.</summary>
        const float FRAME_COOL = 1.6f;

        /// <summary>Steps per second in which the skin's edge shimmers.</summary>
        const float SHIMMER_FPS = 30;

        /// <summary>Alpha up to which a pixel counts as empty.</summary>
        const int CLEAR = 8;

        static readonly Color32 WHITE_HOT = new(255, 248, 230), SEAM_WARM = new(255, 160, 70);
        static readonly Color32[] SEAM = [new(255, 250, 220), new(255, 236, 160), new(255, 214, 96)];

        public readonly string Sheet;
        public readonly int W, H;

        /// <summary>Rows of the frame and of the skin that are done.</summary>
        public float FrameF, SkinF;
        public bool Done;

        readonly SpriteRenderer sr;
        readonly Color32[] skin, frame;
        readonly Vector2 corner;

        /// <summary>For each row its first and last column that has something.</summary>
        readonly (int Lo, int Hi)[] spans;

        /// <summary>
        /// For each row the second at which it was first painted. One that was welded out of view is hot when it comes into view.
        /// </summary>
        readonly float[] born;

        /// <summary>Rows of the frame and of the skin that are painted: fewer than are done while nobody looks.</summary>
        int frameRows, skinRows;

        Print(Outpost op, string sheet, Sprite building, Sprite bones, RectInt box)
        {
            (Sheet, W, H) = (sheet, box.W, box.H);
            skin = Cut(Tex.Pixels(building, out int width, out _), width, box);
            frame = bones?.Rect.Size == building.Rect.Size
                ? Cut(Tex.Pixels(bones, out _, out _), width, box) : new Color32[W * H];
            (spans, born) = (new (int, int)[H], new float[H]);
            for (int row = 0; row < H; row++)
            {
                spans[row] = (W, -1);
                for (int x = 0; x < W; x++)
                    if (skin[row * W + x].A > CLEAR || frame[row * W + x].A > CLEAR) spans[row] = (Math.Min(spans[row].Lo, x), x);
            }
            var at = new Vector2(box.X, box.Y) - building.PivotPixels;
            var picture = Sprite.Painted("print", W, H, Vector2.Zero, new Color32[W * H]);
            (sr, corner) = (op.Object.AddSprite("print", World.LitMaterial, op.LayerOrder(sheet), picture, at), op.Pos + at);
            OwnedAssets.Hold(sr.Object, picture, picture.Texture);
        }

        public bool Framed => FrameF >= H;

        /// <summary>Rows up to which the skin may be done now, as it follows the frame.</summary>
        public float SkinLimit => Framed ? H : FrameF - SKIN_LAG;

        /// <summary>Returns the print of a building; null if the building has no pixels.</summary>
        public static Print Of(Outpost op, string sheet)
        {
            Sprite building = Tex.One(sheet), bones = Tex.One(sheet + "_frame");
            if (building == null) return null;
            var ink = new PixelBox();
            foreach (var sprite in (ReadOnlySpan<Sprite>)[building, bones])
                if (Tex.InkOf(sprite) is { W: > 0 } part) ink.Include(part);
            var box = ink.Within((int)building.Rect.Size.X, (int)building.Rect.Size.Y);
            return box.W > 0 && box.H > 0 ? new(op, sheet, building, bones, box) : null;
        }

        /// <summary>A place in the world at the foot of a row, at a share of the way along the row's pixels.</summary>
        public Vector2 Along(int row, float share)
        {
            var (lo, hi) = Empty(row) ? (0, W - 1) : spans[row];
            return corner + new Vector2(Maths.Lerp(lo, hi + 1, share), row);
        }

        /// <summary>Returns how many rows with pixels there are from this one up.</summary>
        public int RowsLeft(float from)
        {
            int rows = 0;
            for (int row = Math.Max((int)from, 0); row < H; row++)
                if (!Empty(row)) rows++;
            return rows;
        }

        /// <summary>Moves a number of finished rows on past those without pixels.</summary>
        public float SkipEmpty(float rows)
        {
            while (rows < H && Empty((int)rows)) rows = (int)rows + 1;
            return Math.Min(rows, H);
        }

        /// <summary>Repaints the building if its look has changed and somebody sees it.</summary>
        /// <param name="t">Seconds on the clock of the building work.</param>
        public void Show(float t)
        {
            int framed = Maths.CeilInt(FrameF), skinned = Maths.CeilInt(SkinF);
            bool seam = skinned >= 1 && skinned < H, hot = frameRows > 0 && t - born[frameRows - 1] < FRAME_COOL;
            if (!sr.Seen || !seam && !hot && framed == frameRows && skinned == skinRows) return;
            for (; frameRows < framed; frameRows++) born[frameRows] = t;
            skinRows = skinned;
            var pixels = sr.Sprite.Texture.Pixels;
            for (int row = 0; row < frameRows; row++)
                for (int x = spans[row].Lo; x <= spans[row].Hi; x++) pixels[row * W + x] = Pixel(x, row, seam, t);
            sr.Sprite.Texture.Apply();
        }

        public void Discard()
        {
            if (sr.Lives()) sr.Object.Discard();
        }

        bool Empty(int row) => spans[row].Hi < spans[row].Lo;

        Color32 Pixel(int x, int row, bool seam, float t)
        {
            int i = row * W + x, below = skinRows - 1 - row;
            if (below >= 0 && skin[i].A > CLEAR)
            {
                if (!seam || below >= SEAM_HOT) return skin[i];
                if (below == 0) return SEAM[((int)(SHIMMER_FPS * t) + 7 * x) % SEAM.Length];
                return Color.Lerp(SEAM_WARM, skin[i], below / (float)SEAM_HOT);
            }
            return frame[i].A > CLEAR ? Color.Lerp(WHITE_HOT, frame[i], Ease.InQuad((t - born[row]) / FRAME_COOL)) : Color.Clear;
        }
    }
}
