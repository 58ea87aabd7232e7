namespace Tarnwel;

/// <summary>The oracle in the dunes.</summary>
[Serializable]
public sealed class SandOracleSave
{
    /// <summary>Nothing reads it: the oracle stands where its dunes are.</summary>
    public float x = float.NaN;

    /// <summary>A <see cref="SandOracle.Phase"/>.</summary>
    [Choice(typeof(SandOracle.Phase))] public int state;

    /// <summary>World time at which the oracle woke, −1 for never. Each load sets that clock to 0, so wakeSol counts instead.</summary>
    public float wokeAt = -1;

    /// <summary>Number of the sol (day of the planet) on which the oracle woke.</summary>
    public int wakeDay;

    /// <summary>
    /// The moment at which the oracle woke, in sols: in the middle of sol 5 this is 5.5. −1 if it hasn't woken.
    /// </summary>
    public float wakeSol = -1;

    /// <summary>True once the world was slowed for the first visitor.</summary>
    public bool slowSeen;
}
