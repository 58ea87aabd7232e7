namespace Tarnwel;

[Unbuilt]
public partial class Saltwing : Enemy;
