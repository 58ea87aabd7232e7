namespace Tarnwel;

/// <summary>The peaceful animals and the lairs that hide some of them.</summary>
[Serializable]
public sealed class HerdSave
{
    /// <summary>Kinds of animals that players have met, and how often each.</summary>
    public List<string> seenKeys = [];
    public List<int> seenCounts = [];

    /// <summary>True if a player has met today's herd.</summary>
    public bool metToday;

    /// <summary>The animals that are out, and those that still wait in their dens.</summary>
    public List<GrazerSave> beasts = [];
    public List<HerdDueSave> due = [];

    /// <summary>The woods' lair; these fields hold what <see cref="LairSave"/> holds for the dunes.</summary>
    public int woodsBeast = -1;
    public float woodsLeft, woodsNext;
    public string woodsHidden = "";
    public float woodsHiddenCharge;
    public bool woodsMet;

    public LairSave dunes = new();
}
