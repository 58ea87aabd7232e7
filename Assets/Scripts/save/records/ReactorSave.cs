namespace Tarnwel;

/// <summary>The power bank.</summary>
[Serializable]
public sealed class ReactorSave
{
    /// <summary>Whether the world has a power bank.</summary>
    public bool has;

    /// <summary>NaN without a bank, and in a damaged file, whose bank gets a new place.</summary>
    [Within(-PlacesSave.ROW, PlacesSave.ROW, Beyond = PlacesSave.BESIDE)] public float x = float.NaN;

    /// <summary>Grams that haven't reacted yet, and those that have, with their gain.</summary>
    public float input, output;

    public bool reacting;

    /// <summary>Grams that react tonight, and those of them that are in the output already.</summary>
    public float stake, moved;

    /// <summary>Grams of gain still to be added to the output, in older files. Now 0, as the output is saved with them.</summary>
    public float pending;

    /// <summary>How far the rods are down, and how hot and how bright the bank is, each from 0 to 1.</summary>
    public float rods, heat, glow;
}
