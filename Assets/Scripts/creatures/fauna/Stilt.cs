namespace Tarnwel;

public partial class Stilt : Grazer;
