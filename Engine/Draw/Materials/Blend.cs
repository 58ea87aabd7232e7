using Silk.NET.OpenGL;

namespace Tarnwel.Engine;

/// <summary>
/// How a pass mixes with what was drawn before it. Alpha usually becomes the opacity of both together, so that what was
/// drawn onto a transparent picture can be shown later.
/// </summary>
/// <param name="OwnAlpha">
/// Factor of the new alpha. Zero is for light that is kept in a picture without opacity, to be added to what it is drawn on.
/// </param>
internal readonly record struct Blend(
    BlendingFactor Source, BlendingFactor Target,
    BlendEquationModeEXT Equation = BlendEquationModeEXT.FuncAdd, BlendingFactor OwnAlpha = BlendingFactor.One)
{
    /// <summary>Add weighs the new colour by its alpha before it is added, Sum adds all of it.</summary>
    public static readonly Blend
        Alpha = new(BlendingFactor.SrcAlpha, BlendingFactor.OneMinusSrcAlpha),
        Premultiplied = new(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha),
        Add = new(BlendingFactor.SrcAlpha, BlendingFactor.One),
        Sum = new(BlendingFactor.One, BlendingFactor.One),
        Multiply = new(BlendingFactor.DstColor, BlendingFactor.Zero),
        Max = new(BlendingFactor.One, BlendingFactor.One, BlendEquationModeEXT.Max),
        Replace = new(BlendingFactor.One, BlendingFactor.Zero);

    /// <summary>Factors by the number that material values give them: 1 is one, 10 is one minus source alpha.</summary>
    static readonly BlendingFactor[] FACTORS =
    [
        BlendingFactor.Zero, BlendingFactor.One, BlendingFactor.DstColor, BlendingFactor.SrcColor,
        BlendingFactor.OneMinusDstColor, BlendingFactor.SrcAlpha, BlendingFactor.OneMinusSrcColor, BlendingFactor.DstAlpha,
        BlendingFactor.OneMinusDstAlpha, BlendingFactor.SrcAlphaSaturate, BlendingFactor.OneMinusSrcAlpha,
    ];

    public static BlendingFactor Factor(float number) => FACTORS[Math.Clamp((int)number, 0, FACTORS.Length - 1)];

    /// <summary>Factor of the alpha that was there before.</summary>
    public BlendingFactor TargetAlpha =>
        Target == BlendingFactor.Zero ? BlendingFactor.Zero
        : Source == BlendingFactor.One && Target == BlendingFactor.One ? BlendingFactor.One
        : BlendingFactor.OneMinusSrcAlpha;

    public static Blend? Named(string name) => name switch
    {
        "alpha" => Alpha,
        "premultiplied" => Premultiplied,
        "add" => Add,
        "sum" => Sum,
        "multiply" => Multiply,
        "max" => Max,
        "replace" => Replace,
        _ => null,
    };
}
