namespace Tarnwel;

/// <summary>
/// A door: declared so that other areas can call it, not built yet. It does nothing and answers "none".
/// Whoever writes the real code removes the mark; tools/unbuilt lists what is left.
/// </summary>
[AttributeUsage(AttributeTargets.All, Inherited = false)]
public sealed class UnbuiltAttribute : Attribute;
