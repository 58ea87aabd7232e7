namespace Tarnwel;

[Unbuilt]
public partial class Frog : Enemy;
