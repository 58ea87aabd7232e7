namespace Tarnwel;

/// <summary>The oracle in the dunes.</summary>
[Serializable]
public sealed class SandOracleSave
{
    public float x = float.NaN;
    public int state;

    /// <summary>World time in seconds at which it woke; −1 for never.</summary>
    public float wokeAt = -1;

    public int wakeDay;
    public float wakeSol = -1;
    public bool slowSeen;
}
