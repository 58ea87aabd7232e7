namespace Tarnwel;

/// <summary>Shows hints' holograms beside the row that is about them.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class HintIconsAttribute(params HintHolo.Kind[] kinds) : Attribute
{
    public HintHolo.Kind[] Kinds { get; } = kinds;
}
