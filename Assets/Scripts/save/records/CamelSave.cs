namespace Tarnwel;

/// <summary>A camel of the caravan.</summary>
[Serializable]
public sealed class CamelSave
{
    public float deposit, gold, goldFull;
    public bool spent, lying;
}
