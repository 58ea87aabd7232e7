namespace Tarnwel;

/// <summary>The titan, its shaft and the parts of it that lie about.</summary>
[Serializable]
public sealed class TitanSave
{
    /// <summary>The glyphs that open the shaft.</summary>
    public int[] key;

    public bool keyFound, shaftOpen;
    public float x = float.NaN;
    public int face = 1;
    public bool pilot;
    public float hp = float.NaN;
    public List<TitanWreckSave> wrecks = [];
    public int partsIn;
    public int shaftStage = -1;
    public float repairT;
    public bool built;
}
