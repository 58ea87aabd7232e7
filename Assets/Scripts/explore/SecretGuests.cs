namespace Tarnwel;

/// <summary>Who is inside one secret room.</summary>
public sealed partial class SecretGuests;
