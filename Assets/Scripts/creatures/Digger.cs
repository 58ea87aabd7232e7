namespace Tarnwel;

[Unbuilt]
public partial class Digger : Beast;
