namespace Tarnwel;

public sealed partial class Blockade
{
    /// <summary>A pixel of a piece, counted from its corner.</summary>
    /// <param name="Fade">
    /// The progress of the crumbling at which the pixel flies off, or that of the melt from which it darkens until it goes;
    /// infinite for a pixel that stays.
    /// </param>
    /// <param name="Dark">How often the melt has darkened the pixel.</param>
    record struct Pixel(int X, int Y, Color32 C, float Fade = float.PositiveInfinity, int Dark = 0);

    /// <summary>A rigid piece of scrap. Only the pile's material stops it; pieces pass through each other.</summary>
    sealed class Part
    {
        public readonly List<Pixel> Px = [];

        /// <summary>The cell of the piece's upper left corner.</summary>
        public int X, Y;

        /// <summary>Side, −1 or 1, to which the piece slides first when it can't drop straight.</summary>
        public int Dir;

        /// <summary>True while the piece is still held in the standing material.</summary>
        public bool Fixed;

        /// <summary>True if a hard drop doesn't break the piece: it is small or round, or has broken before.</summary>
        public bool Split;

        /// <summary>True once the melt has cut the piece, or has let it fade whole because it is too narrow.</summary>
        public bool Chunked;

        /// <summary>True for a piece that turns as it slides.</summary>
        public bool Round;

        /// <summary>True for the head of a scrapped robot, which crumbles where it is and never drops.</summary>
        public bool Head;

        /// <summary>Speed in cells per step.</summary>
        public float V;

        /// <summary>
        /// Cells by which the piece is due to move. Whole ones are moved at once; the rest waits for the next step.
        /// </summary>
        public float Acc;

        /// <summary>The progress of the melt at which <see cref="Chunked"/> is set; −1 until it is drawn at random.</summary>
        public float MeltAt = -1;

        /// <summary>
        /// Fell: rows dropped straight down since the piece last came to rest. Diag: all slanting moves so far.
        /// </summary>
        public int Fell, Diag;

        bool[] own = [];

        public int Width { get; private set; }
        public int Height { get; private set; }
        public int Bottom => Y + Height - 1;

        public bool Owns(int x, int y) => x >= 0 && x < Width && y >= 0 && y < Height && own[y * Width + x];

        /// <summary>Returns the columns in which the piece has pixels, from the left.</summary>
        public List<int> Columns() => [.. Px.Select(static px => px.X).Distinct().Order()];

        /// <summary>Measures the piece after its pixels have changed.</summary>
        public void Measure()
        {
            Width = Height = 0;
            foreach (var px in Px) (Width, Height) = (Math.Max(Width, px.X + 1), Math.Max(Height, px.Y + 1));
            if (own.Length < Width * Height) own = new bool[Width * Height];
            Array.Clear(own);
            foreach (var px in Px) own[px.Y * Width + px.X] = true;
        }

        /// <summary>Moves the piece's corner to where its pixels begin. They stay where they are.</summary>
        public void Trim()
        {
            int dx = Px.Min(static px => px.X), dy = Px.Min(static px => px.Y);
            for (int i = 0; i < Px.Count; i++) Px[i] = Px[i] with { X = Px[i].X - dx, Y = Px[i].Y - dy };
            (X, Y) = (X + dx, Y + dy);
            Measure();
        }

        /// <summary>Turns the piece clockwise by some quarter turns.</summary>
        public void Turn(int quarters)
        {
            for (; quarters > 0; quarters--)
            {
                for (int i = 0; i < Px.Count; i++) Px[i] = Px[i] with { X = Height - 1 - Px[i].Y, Y = Px[i].X };
                Measure();
            }
        }
    }
}
