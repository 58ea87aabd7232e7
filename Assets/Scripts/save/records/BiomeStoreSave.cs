namespace Tarnwel;

/// <summary>A biome that the party has left and may come back to.</summary>
[Serializable]
public sealed class BiomeStoreSave
{
    /// <summary>The biome's key, such as "desert".</summary>
    public string key;

    /// <summary>Which biome of the party's journey it was, from 1.</summary>
    public int visit;

    /// <summary>True if the biome's rocket has stayed in space: its tower begins a new one when the party comes back.</summary>
    public bool towerGone;

    /// <summary>The party as it was there, without what <see cref="World.Store"/> leaves out.</summary>
    public string json;

    /// <summary>Replaces a damaged key by that of the biome's own record. Returns false if that doesn't tell it either.</summary>
    public bool MendKey()
    {
        if (Biomes.ByKey(key) != null) return true;
        try
        {
            key = Json.Read<SaveData>(json)?.biome;
        }
        catch (FormatException)
        {
            return false;
        }
        return Biomes.ByKey(key) != null;
    }

    /// <summary>Reads the biome's party and repairs its numbers; null if the text is damaged, or of another biome or version.</summary>
    public SaveData Read(out string fault)
    {
        SaveData party;
        try
        {
            party = Json.Read<SaveData>(json ?? "");
        }
        catch (FormatException e)
        {
            fault = e.Message;
            return null;
        }

        // A damaged record that names no known biome still counts as this one's if it has a seed. Older records carry no version.
        bool other = party?.biome != key && (Biomes.ByKey(party?.biome) != null || party?.world?.places.seed is not > 0);
        fault = party?.world == null || other ? "в ней нет этого биома"
            : party.version is not (0 or SaveData.VERSION) ? "версия " + party.version : null;
        if (fault != null) return null;
        party.biome = key;
        if (NumberGate.Mend(party) is not "" and var bad)
            Log.Warn($"Сохранение: негодные числа заменены исходными (биом {key}): {bad}");
        return party;
    }
}
