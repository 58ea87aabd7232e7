namespace Tarnwel;

public partial class DroneJet
{
    /// <summary>A thing in the jet's way, pixel by pixel. Several jets may share it.</summary>
    public sealed class Solid
    {
        const int BLUR_RADIUS = 2;

        public readonly int W, H;

        /// <summary>True for each cell that the thing fills, row by row from the bottom.</summary>
        public readonly bool[] mask;

        /// <summary>Place of the lower left pixel in the world.</summary>
        public (int X, int Y) At;

        /// <summary>The way out for each cell: of length 1 near the surface, shorter far from it.</summary>
        readonly Vector2[] normals;

        public Solid(bool[] mask, int w, int h)
        {
            (this.mask, W, H) = (mask, w, h);
            normals = new Vector2[w * h];
            float[] density = Blurred();
            float Density(int x, int y) => density[Math.Clamp(x, 0, w - 1) + w * Math.Clamp(y, 0, h - 1)];
            for (int y = 0; y < h; y++)
                for (int x = 0; x < w; x++)
                {
                    var slope = new Vector2(Density(x + 1, y) - Density(x - 1, y), Density(x, y + 1) - Density(x, y - 1));
                    float steep = slope.Length() + 1e-6f;
                    normals[x + w * y] = -slope / steep * Math.Min(4 * steep, 1);
                }
        }

        /// <summary>Puts the middle of its lower edge at this point of the world.</summary>
        public void StandAt(Vector2 foot) => At = (Maths.RoundInt(foot.X) - W / 2, Maths.RoundInt(foot.Y));

        /// <summary>Whether the thing fills this pixel of the world. i: the cell's index, of no use if it doesn't.</summary>
        public bool Hit(int x, int y, out int i)
        {
            (x, y) = (x - At.X, y - At.Y);
            i = x + W * y;
            return x >= 0 && x < W && y >= 0 && y < H && mask[i];
        }

        public Vector2 Normal(int i) => normals[i];

        /// <summary>Height of the highest surface under a point; negative infinity if there is none.</summary>
        public float Top(int x, float below)
        {
            for (int y = Math.Min(Maths.FloorInt(below), At.Y + H - 1); y >= At.Y; y--)
                if (Hit(x, y, out _)) return y + 1;
            return float.NegativeInfinity;
        }

        float[] Blurred()
        {
            float[] density = Array.ConvertAll(mask, set => set ? 1f : 0f), line = new float[Math.Max(W, H)];
            for (int round = 0; round < 2 && normals.Length > 0; round++)
            {
                for (int y = 0; y < H; y++) BoxBlur(density, y * W, stride: 1, line.AsSpan(0, W));
                for (int x = 0; x < W; x++) BoxBlur(density, x, W, line.AsSpan(0, H));
            }
            return density;
        }

        static void BoxBlur(float[] cells, int first, int stride, Span<float> line)
        {
            for (int k = 0; k < line.Length; k++) line[k] = cells[first + k * stride];
            for (int k = 0; k < line.Length; k++)
            {
                float sum = 0;
                for (int near = k - BLUR_RADIUS; near <= k + BLUR_RADIUS; near++)
                    sum += line[Math.Clamp(near, 0, line.Length - 1)];
                cells[first + k * stride] = sum / (2 * BLUR_RADIUS + 1);
            }
        }
    }
}
