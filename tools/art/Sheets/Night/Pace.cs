namespace Tarnwel.Art;

/// <summary>How creatures set their feet.</summary>
static class Pace
{
    /// <summary>The share of a step in which a foot stands.</summary>
    const float Stands = .6f;

    /// <param name="turn">How far through its step a foot is; any number.</param>
    /// <param name="stride">The ground that passes in a whole step.</param>
    public static Foot At(float turn, float stride, float lift)
    {
        float t = turn - MathF.Floor(turn), reach = stride * Stands / 2;
        if (t < Stands) return new(reach - stride * t);
        float back = (t - Stands) / (1 - Stands);
        return new(-reach + 2 * reach * Noise.Ease(back), lift * MathF.Sin(back * MathF.PI));
    }
}
