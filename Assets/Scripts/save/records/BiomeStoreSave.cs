namespace Tarnwel;

/// <summary>A biome that the party has left and may come back to.</summary>
[Serializable]
public sealed class BiomeStoreSave
{
    public string key;

    /// <summary>Which biome of the party's journey it was, from 1.</summary>
    public int visit;

    /// <summary>True if no rocket stays behind there.</summary>
    public bool towerGone;

    /// <summary>The whole party as it was there, with no <see cref="SaveData.atlas"/> of its own.</summary>
    public string json;

    /// <summary>Reads the biome's party and repairs its numbers; null if the text is damaged or of another version.</summary>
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

        // Older records carry no version.
        fault = party?.world == null || party.biome != key ? "в ней нет этого биома"
            : party.version is not (0 or SaveData.VERSION) ? "версия " + party.version : null;
        if (fault != null) return null;
        if (NumberGate.Mend(party) is not "" and var bad)
            Log.Warn($"Сохранение: негодные числа заменены исходными (биом {key}): {bad}");
        return party;
    }
}
