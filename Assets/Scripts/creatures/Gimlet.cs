namespace Tarnwel;

[Unbuilt]
public partial class Gimlet : Enemy;
