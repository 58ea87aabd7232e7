namespace Tarnwel;

/// <summary>A machine that works for the base; its parts make its role.</summary>
public partial class Robot : Entity;
