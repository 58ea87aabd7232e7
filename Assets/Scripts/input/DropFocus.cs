namespace Tarnwel;

/// <summary>Keeps what was clicked with the mouse from holding the keyboard; text fields keep it.</summary>
[Unbuilt]
public sealed class DropFocus : Component;
