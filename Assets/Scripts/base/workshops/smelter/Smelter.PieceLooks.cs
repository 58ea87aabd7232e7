using static Tarnwel.PixCanvas;

namespace Tarnwel;

public sealed partial class Smelter
{
    // A piece has one buffer for all its looks: a look is valid until the piece's next one is painted. t is the second of the run.
    internal sealed partial class Piece
    {
        /// <summary>Heat below which a piece shows no glow.</summary>
        const float COLD = 0.004f;

        /// <summary>Seconds in which a printed row, and a weld, lose two thirds of their glow.</summary>
        const float PRINT_FADE = 1.3f, WELD_FADE = 2.2f;

        /// <summary>Pixels to each side that a weld makes glow.</summary>
        const int WELD_REACH = 7;

        /// <summary>
        /// The piece's picture while it is printed: solid metal that still glows, or only the frame, up to the row "front".
        /// </summary>
        /// <param name="speed">Rows per second.</param>
        public Color32[] Printed(float front, bool solid, float speed)
        {
            Array.Clear(Buf);
            for (int x = X0c; x <= X1c; x++)
            {
                // The upper edge of what is printed is a little wavy, and its newest pixels are white.
                float line = front + 0.9f * Maths.Sin(0.7f * x + 1.3f) + 0.6f * Maths.Sin(0.23f * x);
                for (int y = 0, i = x; y < H && y < line; y++, i += W)
                {
                    if (!(solid ? M : Lat)[i]) continue;
                    if (y > line - (solid ? 1.2f : 1.5f)) Buf[i] = WHITE;
                    else Buf[i] = solid ? Fresh(Src[i], Math.Max(0, front - y) / speed) : Strut(i);
                }
            }
            return Buf;
        }

        /// <summary>The colour of metal that was printed "age" seconds ago.</summary>
        static Color32 Fresh(Color32 paint, float age)
        {
            float glow = Maths.Exp(-age / PRINT_FADE);
            return Mix(paint, LavaBath.Shade(5 * glow + 3), 1.4f * glow);
        }

        Color32 Strut(int i) => Edge[i] ? STEEL[2] : STEEL_D[2];

        /// <summary>The picture of the printed frame, and of the lava that fills it.</summary>
        public Color32[] Frame(float t)
        {
            for (int i = 0; i < Buf.Length; i++)
                if (Coat[i]) Buf[i] = Front[i] ? LAVA[8] : Hot(i % W, i / W, t);
                else Buf[i] = Lat[i] ? Strut(i) : default;
            return Buf;
        }

        /// <summary>The picture of the whole piece, with the heat that is left in it and in its welds.</summary>
        public Color32[] Cast(float t)
        {
            for (int i = 0; i < Buf.Length; i++) Buf[i] = M[i] ? Hot(i % W, i / W, t) : default;
            foreach (var (x, at) in Welds)
                if (at <= t && Maths.Exp((at - t) / WELD_FADE) is >= 0.03f and var glow) Scorch(Maths.RoundInt(x + W / 2), glow);
            return Buf;
        }

        /// <summary>Lets the piece's lower edge glow around a weld.</summary>
        void Scorch(int column, float glow)
        {
            for (int x = column - WELD_REACH; x <= column + WELD_REACH; x++)
            {
                if (!In(x, 0)) continue;
                float share = glow * (1 - Math.Abs(x - column) / (WELD_REACH + 1f));
                Buf[x] = Mix(Buf[x], LAVA[7], share);
                if (In(x, 1)) Buf[x + W] = Mix(Buf[x + W], LAVA[6], 0.6f * share);
            }
        }

        /// <summary>The colour of a hot pixel: bright paint glows whiter, and a slow ripple runs through the heat.</summary>
        Color32 Hot(int x, int y, float t)
        {
            var paint = Src[x + y * W];
            if (K <= COLD) return paint;
            float brightness = (paint.R + paint.G + paint.B) / (3 * 255f);
            float ripple = Maths.Sin(0.21f * x + 0.9f * t + 1.8f * Maths.Sin(0.35f * (H - 1 - y) - 0.6f * t));
            return Mix(paint, LavaBath.Shade(1.8f + K * (3 * brightness + 4.2f + 0.45f * ripple)), 1.25f * K);
        }
    }
}
