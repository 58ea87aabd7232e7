namespace Tarnwel;

/// <summary>What props do when they are struck.</summary>
public static partial class PropStrikeFx
{
    public sealed partial class Pen;
}
