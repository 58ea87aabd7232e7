namespace Tarnwel;

public static partial class SaveGame
{
    [Unbuilt] public static string FilePath => "";
    [Unbuilt] public static string PartyPath(string id) => null;
    [Unbuilt] public static string ShotPath(string id) => null;
    [Unbuilt] public static string LogPath(string id) => null;
    [Unbuilt] public static bool HasParty(string id) => false;

    /// <summary>The party that a slot goes on with, empty for none.</summary>
    [Unbuilt] public static string SlotParty(int n) => "";

    /// <summary>Where a party's files lie; the slot in play for one that has none yet.</summary>
    [Unbuilt] public static int SlotOf(string id) => 1;

    /// <summary>The same, but 0 for one that has none.</summary>
    [Unbuilt] public static int SlotFound(string id) => 0;
}
