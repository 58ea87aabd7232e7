namespace Tarnwel.Art;

/// <summary>A material with more steps than one ramp holds, darkest first. Very large things need them.</summary>
/// <param name="Around">For each step a ramp that has it as its lit tone, so that shading moves to the steps beside it.</param>
sealed record BossTones(Ramp[] Around)
{
    public int Count => Around.Length;

    public static BossTones Steps(Kind kind, params int[] colours)
    {
        int At(int step) => colours[Math.Clamp(step, 0, colours.Length - 1)];
        return new([.. colours.Select((_, i) => new Ramp(At(i - 2), At(i - 1), At(i), At(i + 1)) { Kind = kind })]);
    }

    public void Dot(Canvas c, float x, float y, int step) => c.Dot(x, y, Around[Math.Clamp(step, 0, Count - 1)], Tone.Lit);
}
