namespace Tarnwel;

/// <summary>Finds places at which two walkers stand so that their pilot can change over.</summary>
public static class WalkerTransfer
{
    /// <summary>Pixels between two walkers, over which the pilot runs. All kinds of walker share the setting.</summary>
    public static float Gap => Math.Max(WalkerKind.Legs.Move.swapGap, 0);

    /// <summary>Returns the pixels that a resting walker reaches behind and in front of its middle.</summary>
    public static (float Back, float Front) Calm(WalkerKind kind)
    {
        if (Tex.Frames(kind.Sheet.Board) is not [var frame, ..]) return default;
        float half = frame.Rect.W / 2;
        var ink = Tex.InkOf(frame);
        if (ink.W <= 0) return (half, half);
        float left = half - ink.X, right = ink.Right - half;
        return kind.Sheet.BoardFace > 0 ? (left, right) : (right, left);
    }

    /// <summary>Returns the place of a walker that stands face to face with the other one.</summary>
    public static float Spot(WalkerKind mine, WalkerKind other, float otherX, int otherFace) =>
        otherX + Maths.Side(otherFace) * (Calm(mine).Front + Calm(other).Front + Gap);

    /// <summary>Returns the place of a walker that stands behind the other one.</summary>
    public static float Behind(WalkerKind mine, WalkerKind other, float otherX, int otherFace) =>
        otherX - Maths.Side(otherFace) * (Calm(mine).Front + Calm(other).Back + Gap);
}
