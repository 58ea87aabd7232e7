namespace Tarnwel;

[Unbuilt]
public partial class Leech : Enemy;
