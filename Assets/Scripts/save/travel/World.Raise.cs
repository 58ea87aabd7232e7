namespace Tarnwel;

// The last step of a flight: a record is handed to the next world, in which the pod goes on down.
public sealed partial class World
{
    const string FLIGHT_FILE = "biome_flight.json", RELOAD_FILE = "biome_reload.json";

    /// <summary>Set by the launch key --biomereload: even a return to the same biome saves it to a file and loads it again.</summary>
    public bool biomeReload;

    /// <summary>
    /// Values of <see cref="coldDescent"/>: after the descent the tower below begins a new rocket, or keeps the parts it has.
    /// </summary>
    const int TO_EMPTY_TOWER = 1, TO_TOWER_AS_IT_IS = 2;

    /// <summary>A descent that goes on in the next scene; 0 for none.</summary>
    [Lasting(Because.HANDOVER)] public static int coldDescent;

    /// <summary>
    /// What a biome has missed while its party was elsewhere. Dawn: at least one morning. Turn: it was left by day and is entered by
    /// night, or the other way round.
    /// </summary>
    [Lasting(Because.HANDOVER)] static (bool Dawn, bool Turn) missedHere;

    public bool BiomeReload => biomeReload;

    static string InCache(string name) => Path.Combine(Folders.Cache, name);

    /// <summary>
    /// Makes the next world load a record, in which the party then comes down. Returns false if the file couldn't be written.
    /// </summary>
    /// <param name="resetTower">Whether the rocket has stayed in space, so that the tower below begins a new one.</param>
    public bool Raise(SaveData next, bool resetTower)
    {
        string path = InCache(FLIGHT_FILE);
        if (SaveGame.HandOver(next, path))
        {
            ReloadToDescend(resetTower);
            return true;
        }
        Log.Error($"Перелёт: не записать {path} — биом не сменился");
        return false;
    }

    /// <summary>Saves the party and loads the same biome again. Returns false if the party couldn't be written.</summary>
    public bool ColdReturn(bool resetTower)
    {
        HoldTime(on: false);
        missedHere = default;
        string path = InCache(RELOAD_FILE);
        if (SaveGame.HandOver(Capture(), path))
        {
            Log.Info($"Биом выгружается (--biomereload): партия записана в {path}, сцена грузится заново");
            ReloadToDescend(resetTower);
            return true;
        }
        Log.Error($"Биом: не записать {path} — спуск без перезагрузки");
        biomeReload = false;
        return false;
    }

    static void ReloadToDescend(bool resetTower)
    {
        coldDescent = resetTower ? TO_EMPTY_TOWER : TO_TOWER_AS_IT_IS;
        Lockstep.WorldReload();
        Scenes.Reload();
    }
}
