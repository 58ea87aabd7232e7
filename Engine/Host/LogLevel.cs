/*
 * Ranks log lines by rising severity.
 */
namespace Tarnwel.Engine;

/// <summary>
/// Order matters: values index Log.keepsStack, and Error upwards goes to Console.Error.
/// </summary>
public enum LogLevel { Info, Warning, Error, Exception }
