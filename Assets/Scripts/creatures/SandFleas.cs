namespace Tarnwel;

[Unbuilt]
public partial class SandFleas : Enemy;
