namespace Tarnwel;

/// <summary>The paths that inviting lights run along.</summary>
public static partial class InviteLightsData;
