namespace Tarnwel;

[Unbuilt]
public partial class Chain : Enemy;
