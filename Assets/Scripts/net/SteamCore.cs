namespace Tarnwel;

/// <summary>The game store's client, for invitations and for the way between two players.</summary>
public static partial class SteamCore
{
    [Unbuilt] public static void Boot() { }

    /// <summary>Starts the client; answers whether it runs.</summary>
    [Unbuilt] public static bool Init() => false;
}
