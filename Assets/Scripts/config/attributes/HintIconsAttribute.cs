namespace Tarnwel;

/// <summary>Shows hints' holograms beside the group of settings that begins with this field.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class HintIconsAttribute(params HintHolo.Kind[] kinds) : Attribute
{
    public HintHolo.Kind[] Kinds { get; } = kinds;
}
