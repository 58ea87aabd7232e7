namespace Tarnwel;

/// <summary>A player's walker.</summary>
public partial class Protagonist : PlayerBody
{
    public enum Life { Whole, Falling, Crawling, Docking, Rebuilding, Dead }

    public WalkerKind Kind = WalkerKind.Legs;
}
