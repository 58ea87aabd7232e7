namespace Tarnwel;

/// <summary>Keeps what was clicked with the mouse from holding the keyboard.</summary>
public sealed class DropFocus : Component;
