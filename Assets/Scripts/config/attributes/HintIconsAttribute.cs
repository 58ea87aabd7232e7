namespace Tarnwel;

/// <summary>Shows beside the row the holograms that it is about.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class HintIconsAttribute(params HintHolo.Kind[] kinds) : Attribute
{
    public HintHolo.Kind[] Kinds { get; } = kinds;
}
