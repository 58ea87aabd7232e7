namespace Tarnwel;

// The arm painted once, more simply than its shader draws it, for the death effect to take apart.
public sealed partial class SaltArm
{
    /// <summary>Place of a point relative to the arm.</summary>
    /// <param name="Gap">Pixels outside it; below 0 within.</param>
    /// <param name="Radius">Half the arm's thickness there.</param>
    /// <param name="Along">Pixels from the root.</param>
    /// <param name="Off">Way from the arm's middle line to the point; Axis is the direction of that line.</param>
    readonly record struct Spot(float Gap, float Radius, float Along, Vector2 Off, Vector2 Axis);

    /// <summary>Pixels by which the flesh reaches up the spike, column by column, as in SaltArm.glsl.</summary>
    static readonly int[] SEAM = [2, 0, 3, 1, 0, 2, 1, 3];

    /// <summary>Returns a picture of what is above the ground, and its lower left corner; null for a stump, or if nothing is.</summary>
    public Texture Snapshot(out Vector2 at)
    {
        var (corner, size) = (at = flesh.Object.Position, flesh.Object.Scale);
        if (!flesh.Enabled) return null;
        return Texture.Painted("salt_arm", Maths.RoundInt(size.X), Maths.RoundInt(size.Y),
            (x, y) => Pixel(corner + new Vector2(x + 0.5f, y + 0.5f)));
    }

    Color32 Pixel(Vector2 p)
    {
        var spot = ArmDist(p);
        if (p.Y < Ground || spot.Gap > 0) return default;

        // The arm's last pixels on the right and below are darker.
        bool rightIn = InArm(p + Vector2.UnitX), inner = rightIn && InArm(p - Vector2.UnitY);
        float seam = spikeAt + SEAM[Maths.Repeat(Maths.FloorInt(p.X), SEAM.Length)], grain = SaltTones.Dither(p);
        if (spot.Along >= seam) return SaltTones.SALT[inner ? Facet(spot, grain) : rightIn ? 2 : 1];
        if (spot.Along >= seam - 1) return SaltTones.JELLY[0];

        var flat = spot.Off / Math.Max(spot.Radius, 0.5f);
        var normal = new Vector3(flat, Maths.Sqrt(Maths.Clamp01(1 - flat.LengthSquared())));
        int tone = Math.Clamp(Maths.FloorInt(0.9f * grain + 5.4f * (Vector3.Dot(normal, SaltTones.LIGHT) + 0.05f)), 1, 5);
        return SaltTones.JELLY[inner ? tone : Math.Max(tone, 2) - 2];
    }

    /// <summary>Returns the shade of the spike's long faces, from its left to its right.</summary>
    static int Facet(Spot spot, float grain)
    {
        float across = (spot.Off.X * spot.Axis.Y - spot.Off.Y * spot.Axis.X) / Math.Max(spot.Radius, 0.5f);
        if (across < -0.6f) return 4;
        if (across < 0.3f * grain - 0.05f) return across > -0.3f ? 6 : 5;
        return across < 0.45f ? 3 : 2;
    }

    bool InArm(Vector2 p) => ArmDist(p).Gap <= 0;

    /// <summary>Returns where a point of the world is relative to the nearest link.</summary>
    Spot ArmDist(Vector2 p)
    {
        var best = new Spot(Gap: float.MaxValue, Radius: 1, Along: 0, Off: default, Axis: Vector2.UnitY);
        for (int i = 1; i < chainN; i++)
        {
            var (a, b) = (chain[i - 1], chain[i]);
            if (a.Z < 0 || b.Z < 0) continue;
            Vector2 from = new(a.X, a.Y), way = new Vector2(b.X, b.Y) - from;
            float square = Math.Max(way.LengthSquared(), 1e-4f), t = Maths.Clamp01(Vector2.Dot(p - from, way) / square);
            var off = p - from - t * way;
            float radius = Maths.Lerp(a.Z, b.Z, t), gap = off.Length() - radius;
            if (gap < best.Gap) best = new(gap, radius, Maths.Lerp(a.W, b.W, t), off, way / Maths.Sqrt(square));
        }
        return best;
    }
}
