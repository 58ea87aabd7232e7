namespace Tarnwel;

/// <summary>The peaceful animals and the lairs that hide some of them.</summary>
[Serializable]
public sealed class HerdSave
{
    public List<string> seenKeys = [];
    public List<int> seenCounts = [];
    public bool metToday;
    public List<GrazerSave> beasts = [];
    public List<HerdDueSave> due = [];
    public int woodsBeast = -1;
    public float woodsLeft, woodsNext;
    public string woodsHidden = "";
    public float woodsHiddenCharge;
    public bool woodsMet;
    public LairSave dunes = new();
}
