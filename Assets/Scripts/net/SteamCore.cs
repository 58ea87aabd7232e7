namespace Tarnwel;

/// <summary>The game store's client, for invitations and for the way between two players.</summary>
public static partial class SteamCore;
