namespace Tarnwel;

/// <summary>Where the power bank takes or gives energy.</summary>
[NotSaved("часть реактора: пишется вместе с ним (Reactor.Capture)")]
public sealed partial class ReactorPort : Entity;
