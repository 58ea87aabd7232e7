namespace Tarnwel;

[Unbuilt]
public partial class Glider : Beast;
