namespace Tarnwel;

/// <summary>The machine that the tree core stands on. It must be repaired before anything grows.</summary>
public sealed partial class Plinth : Entity;
