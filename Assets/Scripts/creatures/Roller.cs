namespace Tarnwel;

[Unbuilt]
public partial class Roller : Enemy;
