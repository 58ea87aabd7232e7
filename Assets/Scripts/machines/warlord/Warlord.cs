namespace Tarnwel;

/// <summary>
/// An allied war machine, one on each side of the map. For grams it leads gunners against the caves; after a victory it
/// holds a parade.
/// </summary>
[NotSaved("строится заново по флагам прибытия в записи мира (WorldSave.warlordSides): стоит у дальней стены; " +
    "кошелёк — WorldSave.warlordPaidLeft/Right")]
public sealed partial class Warlord : Entity
{
    public enum Mode
    {
        Legs, Cork, Stand, Walk, Hide, Hidden, Run, RunStop, Stroll, Gather,
        March, Siege, Settle, Return, Retreat, Mop, Fly, Attend, Salute, Relax,
    }

    [Party] public static readonly List<Warlord> All = [];

    [Unbuilt] public int Side { get; private set; }

    /// <summary>Its speed while it flies.</summary>
    [Unbuilt] public float Vx { get; private set; }

    /// <summary>It no longer goes against the boss for grams.</summary>
    [Unbuilt] public bool BossFeared { get; private set; }

    /// <summary>A victory is still to be celebrated.</summary>
    [Unbuilt] public bool ParadePending { get; private set; }

    /// <summary>Grams that it has been paid.</summary>
    [Unbuilt] public float Wallet => 0;
    [Unbuilt] public string TraceState => "";

    [Unbuilt] public static Warlord Of(int side) => null;
    [Unbuilt] public static Warlord Restore(int side, float paid, bool bossFeared, bool parade, WarlordRunSave run) => null;
    [Unbuilt] public WarlordRunSave CaptureRun() => null;
}
