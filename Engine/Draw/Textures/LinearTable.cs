namespace Tarnwel.Engine;

/// <summary>Converts colours from gamma to linear light by a lookup table: thousands change in every frame.</summary>
static class LinearTable
{
    const int STEPS = 4096;
    static readonly float[] table = Fill();

    static float[] Fill()
    {
        var filled = new float[STEPS + 2];
        for (int i = 0; i < filled.Length; i++) filled[i] = Maths.ToLinear(i / (float)STEPS);
        return filled;
    }

    public static Vector4 Of(in Color c) => new(Of(c.R), Of(c.G), Of(c.B), c.A);

    static float Of(float gamma)
    {
        if (!(gamma >= 0 && gamma <= 1)) return Maths.ToLinear(gamma);
        float place = gamma * STEPS;
        int i = (int)place;
        return table[i] + (table[i + 1] - table[i]) * (place - i);
    }
}
