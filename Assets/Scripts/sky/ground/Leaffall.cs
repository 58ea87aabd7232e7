namespace Tarnwel;

/// <summary>One falling leaf.</summary>
public sealed partial class Leaffall : Component;
