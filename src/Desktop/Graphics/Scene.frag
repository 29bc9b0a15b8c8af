// Colours are premultiplied by alpha throughout, so light is added by writing an alpha of zero.
in vec4 shade;
#ifdef TEXTURED
in vec2 texel;
uniform sampler2D Picture;
#endif
#ifdef TOON
in float facing;
#endif
#ifdef WORLD
in float thickness;
uniform vec4 FogShape;
uniform vec4 FogColor;
#endif
#ifdef MASKED
uniform vec4 MaskBox;  // centre, half size
uniform vec4 MaskEdge; // 1 / softness, corner radius
#endif

out vec4 result;

const vec3 COOL_SHADOW = vec3(0.68, 0.70, 0.85);
const vec3 LUMINANCE = vec3(0.3, 0.59, 0.11);
// Dark and light pictures are both drawn halfway to this, so that none looks more locked than another.
const float LOCKED_GREY = 0.54;

void main()
{
    result = shade;
#ifdef TEXTURED
    result *= texture(Picture, texel);
#endif
#ifdef TOON
    float lit = clamp((facing - 0.16) * 18.0, 0.0, 1.0);
    float highlight = clamp((facing - 0.88) * 30.0, 0.0, 1.0);
    result.rgb *= mix(COOL_SHADOW, vec3(1.0), lit) + highlight * 0.08;
#endif
#ifdef GREY
    result.rgb = vec3(mix(LOCKED_GREY * result.a, dot(result.rgb, LUMINANCE), 0.5));
#endif
#ifdef MISTY
    float haze = 1.0 - exp(-thickness * mix(1.0, thickness, FogShape.z));
#elif defined(WORLD)
    float haze = clamp(thickness, 0.0, 1.0);
#endif
#ifdef ADDITIVE
    result = vec4(result.rgb * (1.0 - haze), 0.0);
#elif defined(WORLD)
    result.rgb = mix(result.rgb, FogColor.rgb * result.a, haze);
#endif
#ifdef MASKED
    vec2 inside = MaskBox.zw - abs(gl_FragCoord.xy - MaskBox.xy);
    vec2 fade = clamp(inside * MaskEdge.xy, 0.0, 1.0);
    float corner = MaskEdge.z - length(max(MaskEdge.z - inside, 0.0));
    result *= fade.x * fade.y * (MaskEdge.z > 0.0 ? clamp(corner + 0.5, 0.0, 1.0) : 1.0);
#endif
}
