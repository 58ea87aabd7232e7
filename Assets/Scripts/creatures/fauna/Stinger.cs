namespace Tarnwel;

public partial class Stinger : Grazer;
