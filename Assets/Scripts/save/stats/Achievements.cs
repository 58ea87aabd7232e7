namespace Tarnwel;

/// <summary>The achievements. A party earns each of them once.</summary>
public static partial class Achievements
{
    /// <summary>A counted one has a goal. Its icon is the first picture of the sheet "ach_" with its id.</summary>
    public sealed record Kind(string Id, string Title, string Desc, int Goal = 0, bool Hidden = false);

    /// <summary>Tells of an achievement when this party gets it.</summary>
    [Unbuilt] public static event Action<Kind> Unlocked { add { } remove { } }

    [Unbuilt] public static void Begin() { }
    [Unbuilt] public static void Tick(float dt) { }

    /// <summary>A party has been saved, and what it has got with it.</summary>
    [Unbuilt] public static void Saved() { }

    /// <summary>Something happened that the statistics know by this id.</summary>
    [Unbuilt] public static void Stat(string id) { }

    /// <summary>Seat −1 is for what belongs to nobody alone.</summary>
    [Unbuilt] public static void Grant(string id, int seat) { }

    [Unbuilt] public static void Kill() { }
    [Unbuilt] public static void Plank() { }
    [Unbuilt] public static void RobotLost() { }
    [Unbuilt] public static void Dusk() { }
    [Unbuilt] public static void CaveFell(int sol) { }

    /// <summary>How many creatures one step of the titan crushed.</summary>
    [Unbuilt] public static void Stomped(int count) { }

    /// <summary>Grams that went into things through the beam.</summary>
    [Unbuilt] public static void Invested(float grams) { }

    [Unbuilt] public static bool Has(string id) => false;

    /// <summary>Fills the list with what the party has got, in that order.</summary>
    [Unbuilt] public static void GotList(List<Kind> into) { }

    /// <summary>False for one that isn't counted.</summary>
    [Unbuilt]
    public static bool Progress(string id, out int have, out int need)
    {
        have = need = 0;
        return false;
    }
}
