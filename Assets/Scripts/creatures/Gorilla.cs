namespace Tarnwel;

[Unbuilt]
public partial class Gorilla : Alien;
