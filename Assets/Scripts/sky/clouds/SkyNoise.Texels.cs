using System.Numerics;

namespace Tarnwel;

// Computes the noise. tools/art does so ahead of time; the game does it only if those texels are missing or have another size.
static partial class SkyNoise
{
    /// <summary>Texels along each edge of the block.</summary>
    const int EDGE = 64;

    /// <summary>Bytes of the whole block.</summary>
    const int SIZE = 2 * EDGE * EDGE * EDGE;

    /// <summary>Gradients from which the Perlin noise chooses one for each corner of a cell.</summary>
    static readonly Vector3[] GRADIENTS =
    [
        new(1, 1, 0), new(-1, 1, 0), new(1, -1, 0), new(-1, -1, 0),
        new(1, 0, 1), new(-1, 0, 1), new(1, 0, -1), new(-1, 0, -1),
        new(0, 1, 1), new(0, -1, 1), new(0, 1, -1), new(0, -1, -1),
    ];

    /// <summary>Computes the whole block, two bytes for each texel: billows and grain.</summary>
    public static byte[] Texels()
    {
        Vector3[] four = Points(4, seed: 11), eight = Points(8, seed: 23), sixteen = Points(16, seed: 37),
            finest = Points(32, seed: 53);
        var texels = new byte[SIZE];
        Parallel.For(0, EDGE * EDGE, row =>
        {
            for (int x = 0; x < EDGE; x++)
            {
                var p = new Vector3(x + 0.5f, row % EDGE + 0.5f, row / EDGE + 0.5f) / EDGE;
                float w4 = Worley(p, 4, four), w8 = Worley(p, 8, eight), w16 = Worley(p, 16, sixteen),
                    w32 = Worley(p, 32, finest);
                float hills = 0.6f * Perlin(p, 4) + 0.3f * Perlin(p, 8) + 0.1f * Perlin(p, 16);
                // Both noises go from about 0 to 1. Their weights sum to more than 1, and the last number takes the excess off.
                float billows = 0.65f * (0.625f * w4 + 0.25f * w8 + 0.125f * w16) + 0.5f * (0.7f * hills + 0.5f) - 0.12f;
                float grain = 0.5f * w8 + 0.3f * w16 + 0.2f * w32;
                int at = 2 * (row * EDGE + x);
                (texels[at], texels[at + 1]) = (Byte(billows), Byte(grain));
            }
        });
        return texels;

        static byte Byte(float share) => (byte)(255 * Math.Clamp(share, 0, 1));
    }

    /// <summary>A random point in each cell of a grid that has "cells" cells along an edge.</summary>
    static Vector3[] Points(int cells, uint seed)
    {
        var points = new Vector3[cells * cells * cells];
        for (int i = 0; i < points.Length; i++) points[i] = new(Rand(i, seed), Rand(i, seed + 1), Rand(i, seed + 2));
        return points;

        float Rand(int i, uint s) =>
            (Hash(i % cells, i / cells % cells, i / cells / cells, s * 0x9E3779B1) & 0xFFFFFF) / 16777216f;
    }

    /// <summary>Worley noise: 1 at the grid's points, and less with the distance from the nearest.</summary>
    static float Worley(Vector3 p, int cells, Vector3[] points)
    {
        var part = p * cells - Floor(p * cells, out int x, out int y, out int z);
        float nearestSquared = 9;
        for (int k = -1; k <= 1; k++)
            for (int j = -1; j <= 1; j++)
                for (int i = -1; i <= 1; i++)
                {
                    float squared = (points[Index(x + i, y + j, z + k, cells)] + new Vector3(i, j, k) - part).LengthSquared();
                    if (squared < nearestSquared) nearestSquared = squared;
                }
        return Math.Clamp(1 - MathF.Sqrt(nearestSquared), 0, 1);
    }

    static float Perlin(Vector3 p, int cells)
    {
        var part = p * cells - Floor(p * cells, out int x, out int y, out int z);
        var eased = part * part * part * (part * (part * 6 - new Vector3(15)) + new Vector3(10));
        float sum = 0;
        for (int corner = 0; corner < 8; corner++)
        {
            int i = corner & 1, j = corner >> 1 & 1, k = corner >> 2;
            uint hash = Hash((x + i) % cells, (y + j) % cells, (z + k) % cells, (uint)cells * 1401181143 + 387276917);
            sum += Weight(corner, eased) * Vector3.Dot(GRADIENTS[hash % 12], part - new Vector3(i, j, k));
        }
        return sum;
    }

    static uint Hash(int x, int y, int z, uint salt)
    {
        uint h = (uint)x * 73856093 ^ (uint)y * 19349663 ^ (uint)z * 83492791 ^ salt;
        h = (h ^ h >> 13) * 0x5BD1E995;
        return h ^ h >> 15;
    }

    /// <summary>Weight of one of a cell's eight corners for a place inside the cell.</summary>
    static float Weight(int corner, Vector3 part) =>
        ((corner & 1) > 0 ? part.X : 1 - part.X) * ((corner & 2) > 0 ? part.Y : 1 - part.Y) * (corner > 3 ? part.Z : 1 - part.Z);

    static Vector3 Floor(Vector3 at, out int x, out int y, out int z) =>
        new(x = (int)MathF.Floor(at.X), y = (int)MathF.Floor(at.Y), z = (int)MathF.Floor(at.Z));

    /// <summary>Index of a cell in the block. Coordinates wrap around, so the edge must be a power of two.</summary>
    static int Index(int x, int y, int z, int edge) => (x & edge - 1) + edge * ((y & edge - 1) + edge * (z & edge - 1));
}
