namespace Tarnwel;

/// <summary>The pilot on foot.</summary>
public partial class Astronaut : PlayerBody;
