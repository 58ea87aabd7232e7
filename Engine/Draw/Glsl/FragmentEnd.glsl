void main() { first = paint(); }
