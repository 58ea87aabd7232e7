namespace Tarnwel;

/// <summary>Who is played.</summary>
public sealed partial class World
{
    /// <summary>The first player's walker.</summary>
    public Protagonist hero;
}
