namespace Tarnwel.Art;

/// <summary>
/// The sheets of this class or field are for the kit's own scenes: they can be looked at, but the game doesn't get them.
/// </summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Field)]
sealed class SceneOnlyAttribute : Attribute;
