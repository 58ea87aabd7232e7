namespace Tarnwel;

public partial class Cactus : Grazer;
