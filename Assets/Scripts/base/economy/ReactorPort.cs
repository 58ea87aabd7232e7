namespace Tarnwel;

/// <summary>Where the power bank takes or gives energy.</summary>
public sealed partial class ReactorPort : Entity;
