namespace Tarnwel;

/// <summary>The workshop that prints backpacks.</summary>
[Serializable]
public sealed class PackWorkshopSave
{
    public float x = float.NaN;
    public int state, wakeDay;
    public float wakeSol;
    public string pack;
    public bool slowSeen;
}
