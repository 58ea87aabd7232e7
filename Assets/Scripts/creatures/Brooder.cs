namespace Tarnwel;

[Unbuilt]
public partial class Brooder : Beast;
