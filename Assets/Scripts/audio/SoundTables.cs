namespace Tarnwel;

/// <summary>The tables beside the clips, as their files hold them.</summary>
static class SoundTables
{
    [Serializable] public sealed class ReachList { public ReachItem[] items = []; }
    /// <summary>Pct: the distance from which the sound is heard, in per cent of the usual one.</summary>
    [Serializable] public sealed class ReachItem { public string id; public int pct; }

    [Serializable] public sealed class PulseList { public PulseItem[] items = []; }
    /// <summary>Rate: strokes per second of a sound that repeats itself; 0 undoes an earlier row.</summary>
    [Serializable] public sealed class PulseItem { public string id; public float rate; }

    /// <summary>The sounds whose pitch changes from one repeat to the next.</summary>
    [Serializable] public sealed class WalkList { public PitchWalkCfg[] items = []; }

    /// <summary>The sounds whose clips take turns instead of playing together.</summary>
    [Serializable] public sealed class TurnList { public string[] items = []; }

    /// <summary>All sounds, each with its title and where in the game it is heard, for the sound designer.</summary>
    [Serializable] public sealed class CatalogFile { public CatalogEvent[] events = []; }
    [Serializable] public sealed class CatalogEvent { public string id, title = "", where = ""; }

    /// <summary>
    /// How far sounds are heard and how fast they beat, including what was decided in the sound designer; a sound's last row
    /// counts.
    /// </summary>
    public static ReachItem[] Reaches => [.. BuiltInReaches, .. Read<ReachList>("reach_decided").items];
    public static PulseItem[] Pulses => [.. BuiltInPulses, .. Read<PulseList>("pulse_decided").items];

    /// <summary>The tables without the decisions of the sound designer.</summary>
    public static ReachItem[] BuiltInReaches => Read<ReachList>("reach").items;
    public static PulseItem[] BuiltInPulses => Read<PulseList>("pulse").items;

    /// <summary>Reads a table; returns an empty one if it is missing or damaged.</summary>
    public static T Read<T>(string name) where T : class, new()
    {
        try
        {
            return Json.Read<T>(Assets.Load<string>("Sounds/" + name)) ?? new();
        }
        catch (FormatException error)
        {
            Log.Warn($"Таблица звуков «{name}» не прочитана: {error.Message}");
            return new();
        }
    }
}
