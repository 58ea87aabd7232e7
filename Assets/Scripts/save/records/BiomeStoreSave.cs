namespace Tarnwel;

/// <summary>A biome that the party has left and may come back to.</summary>
[Serializable]
public sealed class BiomeStoreSave
{
    public string key;
    public int visit;
    public bool towerGone;

    /// <summary>The whole party as it was there, with no <see cref="SaveData.atlas"/> of its own.</summary>
    public string json;
}
