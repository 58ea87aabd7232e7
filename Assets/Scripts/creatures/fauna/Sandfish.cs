namespace Tarnwel;

public partial class Sandfish : Grazer;
