namespace Tarnwel;

[Unbuilt]
public partial class Grapple : Enemy;
