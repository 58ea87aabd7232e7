namespace Tarnwel;

[Unbuilt]
public partial class Sandwhale : Enemy;
