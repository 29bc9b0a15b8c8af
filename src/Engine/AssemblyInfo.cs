// The engine's own components keep their settings in private fields, and a copy needs them.
[assembly: Copied]
