namespace Tarnwel;

public sealed partial class Smelter
{
    /// <summary>
    /// One of the four strips, one above the other, into which the engine's picture is cut, and how far it is made. Pixels lie
    /// row by row from the bottom.
    /// </summary>
    internal sealed partial class Piece
    {
        /// <summary>Pixels between the upright ribs of the printed frame, and between the level ones.</summary>
        const int RIB_X = 12, RIB_Y = 9;

        /// <summary>Seconds in which a piece's heat falls to about a third.</summary>
        const float COOL_T = 7;

        public readonly int W, H;

        /// <summary>Heights above the ground of the piece's lowest and highest row once it is in its place in the dock.</summary>
        public readonly int Bottom0, Top0;

        /// <summary>First and last column with metal.</summary>
        public readonly int X0c, X1c;

        /// <summary>
        /// Masks of the picture. M: metal. Edge: the metal's outline. Lat: the lattice that is printed for casting, outline and
        /// ribs.
        /// </summary>
        public readonly bool[] M, Edge, Lat;

        /// <summary>Coat: pixels that the lava has reached and that stay cast. Front: those where it is just climbing.</summary>
        public readonly bool[] Coat, Front;

        /// <summary>Heat of the piece: 0 until it meets the lava, 1 in there, and then falling.</summary>
        public float K;

        /// <summary>Second of the run at which the piece left the lava; −1 before.</summary>
        public float TOut = -1;

        /// <summary>
        /// Height of the lava's surface at each of the piece's columns when the piece began to suck lava in; null before, −∞ beside
        /// the bath.
        /// </summary>
        public float[] StartSurface;

        /// <summary>Whether the piece has touched the lava.</summary>
        public bool TouchedLava;

        /// <summary>Weld marks on the lower edge: pixels from its middle, and the second of the run at which each was made.</summary>
        public readonly List<(float X, float T)> Welds = [];

        /// <summary>The piece's finished pixels, and the buffer in which each of its looks is painted.</summary>
        readonly Color32[] Src, Buf;

        /// <summary>Half the width in pixels of each row, from the top.</summary>
        readonly float[] halfTop;

        /// <param name="eng">Picture of the whole engine, ew by eh pixels.</param>
        /// <param name="r0">The piece's first row from the engine's top.</param>
        /// <param name="r1">The row after its last.</param>
        public Piece(Color32[] eng, int ew, int eh, int r0, int r1)
        {
            (W, H) = (ew, r1 - r0);
            Bottom0 = eh - r1 + DOCK_Y;
            Top0 = Bottom0 + H - 1;
            Src = eng[((eh - r1) * W)..((eh - r0) * W)];
            M = Array.ConvertAll(Src, IsSolid);
            int n = Src.Length;
            (Buf, halfTop) = (new Color32[n], new float[H]);
            (Edge, Lat, Coat, Front) = (new bool[n], new bool[n], new bool[n], new bool[n]);
            (X0c, X1c) = (W, -1);
            for (int y = 0; y < H; y++)
            {
                var row = M.AsSpan(y * W, W);
                int first = row.IndexOf(true), last = row.LastIndexOf(true);
                if (first < 0) continue;
                (X0c, X1c, halfTop[H - 1 - y]) = (Math.Min(X0c, first), Math.Max(X1c, last), (last - first) / 2f);
                for (int x = first; x <= last; x++)
                    if (In(x, y)) MarkFrame(x, y);
            }
        }

        void MarkFrame(int x, int y)
        {
            int i = x + y * W;
            Edge[i] = !(In(x, y + 1) && In(x, y - 1) && In(x + 1, y) && In(x - 1, y));
            Lat[i] = Edge[i] || (x - W / 2) % RIB_X == 0 || (H - 1 - y - H / 2) % RIB_Y == 0;
        }

        /// <summary>Whether there is metal at this pixel.</summary>
        public bool In(int x, int y) => x >= 0 && x < W && y >= 0 && y < H && M[x + y * W];

        /// <summary>Half the width in pixels of a row.</summary>
        public float Half(float rowFromTop) => halfTop[Math.Clamp((int)rowFromTop, 0, H - 1)];

        /// <summary>Whether all the metal is cast.</summary>
        public bool Full => Coat.AsSpan().SequenceEqual(M);

        /// <summary>Height of the piece's lowest row while the piece hangs from a hook at this height.</summary>
        public float BottomAt(float hook) => hook - PIECE_HANG - (H - 1);

        /// <summary>Updates the heat of a piece that has left the lava, at this second of the run.</summary>
        public void Cool(float t)
        {
            if (TOut >= 0) K = Maths.Exp((TOut - t) / COOL_T);
        }
    }
}
