namespace Tarnwel;

/// <summary>The glow that breathes in the mouth of a den.</summary>
public sealed partial class CaveBreath
{
    public sealed partial class Look;
}
