using Silk.NET.OpenGL;

namespace Tarnwel.Engine;

/// <summary>
/// A pass's way to blend: fixed, or by two factors that are values of the material. Their ids are 0 if it is fixed;
/// if not, Fixed has no effect.
/// </summary>
internal readonly record struct PassBlend(Blend Fixed, int Source, int Target)
{
    /// <summary>Reads a way to blend: a name such as "alpha", or the names of two values such as "_Src _Dst".</summary>
    public static PassBlend Read(string text)
    {
        if (Blend.Named(text) is { } known) return new(known, 0, 0);
        if (text.Split(' ') is [['_', ..] source, ['_', ..] target])
            return new(Blend.Alpha, Shaders.Id(source), Shaders.Id(target));
        Log.Error($"No way to blend is named \"{text}\".");
        return new(Blend.Alpha, 0, 0);
    }

    public Blend With(MaterialValues? own, MaterialValues material) =>
        Source == 0 ? Fixed : new(Factor(Source, own, material), Factor(Target, own, material));

    static BlendingFactor Factor(int id, MaterialValues? own, MaterialValues material) =>
        Blend.Factor(own?.Has(id) == true ? own.Float(id) : material.Float(id));
}
