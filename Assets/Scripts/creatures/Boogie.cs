namespace Tarnwel;

[Unbuilt]
public partial class Boogie : Alien;
