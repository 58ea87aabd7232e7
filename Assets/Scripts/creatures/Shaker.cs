namespace Tarnwel;

[Unbuilt]
public partial class Shaker : Beast;
