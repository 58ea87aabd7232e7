namespace Tarnwel.Art;

/// <summary>
/// The sheets of this class or field are for the art tool's own scenes: they can be looked at, but the game doesn't get them.
/// </summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Field)]
sealed class NotInGameAttribute : Attribute;
