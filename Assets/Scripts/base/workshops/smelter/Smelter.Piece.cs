namespace Tarnwel;

public sealed partial class Smelter
{
    /// <summary>A band of the engine's picture, and how far it has come. Pixels lie row by row from the bottom.</summary>
    internal sealed partial class Piece
    {
        /// <summary>Pixels between the upright ribs of its frame, and between the level ones.</summary>
        const int RIB_X = 12, RIB_Y = 9;

        /// <summary>Seconds in which its heat falls to a third or so.</summary>
        const float COOL_T = 7;

        public readonly int W, H;

        /// <summary>
        /// The heights of its lowest and highest row in the finished engine; its first and last column with metal.
        /// </summary>
        public readonly int Bottom0, Top0, X0c, X1c;

        /// <summary>The metal; its outline; and the frame that is printed for casting, outline and ribs.</summary>
        public readonly bool[] M, Edge, Lat;

        /// <summary>Where lava has stuck, and where it is just climbing.</summary>
        public readonly bool[] Coat, Front;

        /// <summary>K: the piece's heat, 0 to 1. TOut: the run's second at which it left the lava.</summary>
        public float K, TOut = -1;

        /// <summary>The lava's surface under each column when it began to drink.</summary>
        public float[] Frozen;
        public bool Entered;

        /// <summary>Where its lower edge was welded, from its middle, and when.</summary>
        public readonly List<(float X, float T)> Welds = [];

        readonly Color32[] Src, Buf;
        readonly float[] halfTop;

        /// <param name="r0">Its first row and the one after its last, from the engine's top.</param>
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

        public bool In(int x, int y) => x >= 0 && x < W && y >= 0 && y < H && M[x + y * W];

        /// <summary>Half the width of a row.</summary>
        public float Half(float rowFromTop) => halfTop[Math.Clamp((int)rowFromTop, 0, H - 1)];

        /// <summary>All its metal is cast.</summary>
        public bool Full => Coat.AsSpan().SequenceEqual(M);

        /// <summary>The height of the piece's lowest row while it hangs from a hook.</summary>
        public float Under(float hook) => hook - PIECE_HANG - (H - 1);

        public void Cool(float t)
        {
            if (TOut >= 0) K = Maths.Exp((TOut - t) / COOL_T);
        }
    }
}
