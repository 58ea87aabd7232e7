namespace Tarnwel;

/// <summary>The titan, its shaft and the parts of it that lie about.</summary>
[Serializable]
public sealed class TitanSave
{
    /// <summary>Numbers of the glyphs that open the shaft: see <see cref="TitanKey"/>.</summary>
    public int[] key;

    /// <summary>True once a player has seen these glyphs.</summary>
    public bool keyFound;

    /// <summary>True once the shaft is unlocked. In older files, which lack shaftStage, it means that the titan is out.</summary>
    public bool shaftOpen;

    /// <summary>World x of the titan; NaN while none is out.</summary>
    public float x = float.NaN;

    /// <summary>Side to which the titan faces, −1 or 1.</summary>
    public int face = 1;

    /// <summary>True while the first player drives the titan. For the second one see <see cref="SecondSave.titan"/>.</summary>
    public bool pilot;

    /// <summary>Hit points; NaN for an unhurt titan.</summary>
    public float hp = float.NaN;
    public List<TitanWreckSave> wrecks = [];

    /// <summary>Number of parts that have fallen into the shaft; 0 again once the titan made of them is wrecked.</summary>
    [Within(0, NumberGate.LARGEST)] public int partsIn;

    /// <summary>A <see cref="TitanShaft.Stage"/>; −1 in older files.</summary>
    [Choice(typeof(TitanShaft.Stage))] public int shaftStage = -1;

    /// <summary>Seconds for which the parts have been welded.</summary>
    [Within(0, NumberGate.LARGEST)] public float repairT;

    /// <summary>True once the shaft has built a titan.</summary>
    public bool built;

    /// <summary>True once the world was slowed for the pilot who came for this titan; false again once that is wrecked.</summary>
    public bool met;
}
