namespace Tarnwel;

/// <summary>Sends the logs to the developers.</summary>
public static partial class PhoneLogs;
