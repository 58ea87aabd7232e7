namespace Tarnwel;

[Unbuilt]
public partial class Periscope : Enemy;
