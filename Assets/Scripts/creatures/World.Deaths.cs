namespace Tarnwel;

// While a lost hero comes back, the biome waits for him.
public sealed partial class World
{
    /// <summary>The biome in which each player's hero died.</summary>
    public readonly string[] DeathAt = ["", ""];

    [Unbuilt] public void MarkDeath(int seat) { }
    [Unbuilt] public void ClearDeath(int seat) { }

    /// <summary>Sends the creatures away and sets the clock shortly before morning.</summary>
    [Unbuilt] public void RespawnMorning() { }
    [Unbuilt] public void RespawnMorningOnce() { }

    /// <summary>He comes down; time goes on.</summary>
    [Unbuilt] public void RespawnDescent() { }
    [Unbuilt] public bool RespawnCalm { get; private set; }
}
