using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// Wisps of steam that rise off a creature's back: a thread that winds upwards, gets thinner and greyer, and comes to nothing.
/// </summary>
static class BoilSteam
{
    const int Shapes = 3, Frames = 12, Wide = 18, High = 38;

    static readonly Ramp steam = new(0x9CB0CC, 0xCCD8E6, 0xEEF4FA, 0xFFFFFF) { Opacity = .9f };

    public static readonly Sheet[] Sheets = [.. Enumerable.Range(0, Shapes).Select(shape =>
        new Sheet("boil_steam_" + shape, Wide, High, Frames, foot: (Wide / 2, 0),
            (c, frame) => Paint(c, shape, (frame + 1f) / (Frames + 1)), outlined: false))];

    /// <param name="age">0 to 1, exclusive.</param>
    static void Paint(Canvas c, int shape, float age)
    {
        // The head hurries ahead; later the foot leaves the body.
        float top = (High - 1) * (1 - (1 - age) * (1 - age)), foot = (High - 1) * .75f * MathF.Pow(age, 2.5f);
        int grey = age < .7f ? 0 : 1;
        for (int y = (int)foot; y < top; y++)
        {
            float up = (y - foot) / (top - foot), swing = 1 + 3 * y / (float)High;
            float middle = swing * MathF.Sin(y * (.24f + .04f * shape) + 2.1f * shape - 2.2f * age);
            float half = (3.6f - .5f * shape) * (1 - up) * (1 - .7f * age) + .5f;
            for (int x = (int)MathF.Round(middle - half); x < MathF.Round(middle + half); x++)
                c.Dot(x, y, steam, (x < middle - half + 1.2f ? Tone.High : x < middle + half - 1.5f ? Tone.Lit : Tone.Base) - grey);
        }
    }
}
