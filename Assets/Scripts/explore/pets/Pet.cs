namespace Tarnwel;

/// <summary>A small creature that follows its hero and helps in its own way.</summary>
public abstract partial class Pet : Entity;
