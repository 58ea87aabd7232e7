namespace Tarnwel;

[Unbuilt]
public partial class Spitter : Beast;
