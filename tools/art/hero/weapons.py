"""The six weapons. Grip at 0,0, pointing along +x; output as figures/hero/weapon_*, turned the way an icon wants them."""
from art.lib import output
from art.lib.puppet import *

def grip(D,x0=-30,x1=26,h=9,c=LEA,band=BRS):
    G=sm([(x0,-h+1,.6),((x0+x1)/2,-h-1),(x1,-h+1,.6),(x1,h-1,.6),((x0+x1)/2,h+1),(x0,h-1,.6)])
    def inner():
        x=x0
        while x<x1: D.line(P('M%f %fL%f %f'%(x+6,-h-3,x,h+3)),band['lt'],2.2,opacity=.9); x+=10
    D.cut(G,D.lin((0,-h),(0,h),c['lt'],c['md'],c['dk']),c['ln'],inner=inner)

def rapier(D):
    """white-gold: acorn pommel, leaf shell, vine quillon"""
    bow=sm([(-36,2),(-24,27),(6,38),(32,28)],closed=False)
    D.line(bow,BRS['ln'],12.0); D.line(bow,BRS['md'],6.5); D.line(bow.tr(T(-.5,-1)),BRS['hi'],2.0,opacity=.9)
    B=sm([(40,-11,'c'),(120,-10.5,1),(244,-8.5,1),(318,0,'c',.03),(244,8.5,1),(120,10.5,1),(40,11,'c')])
    def inner():
        D.p(P('M20 0L310 0L310 20L20 20Z'),STL['dk'],opacity=.75)
        D.p(taper([(120,-.5),(190,-.5),(262,0)],[3.5,3,.5]),BRS['md'])
    D.cut(B,D.lin((30,0),(296,0),STL['md'],STL['lt'],'#FFFFFF'),STL['ln'],rim='#fff',inner=inner,rw=3.0)
    # a gilded leaf at the root of the blade
    D.cut(sm([(44,-9,.6),(70,-8),(92,-6),(138,0,'c'),(92,6),(70,8),(44,9,.6)]),D.lin((0,-9),(0,9),BRS['hi'],BRS['lt'],BRS['md'],BRS['dk']),BRS['ln'],w=2.0,rim='#fff',rw=2.4,
          inner=lambda:(D.line(P('M50 0L124 0'),BRS['sh'],2.0),[D.line(P('M%d 0L%d -6M%d 0L%d 6'%(x,x+9,x,x+9)),BRS['sh'],1.6) for x in (62,76,90)]))
    grip(D)
    D.cut(sm([(-34,-11),(-48,-12),(-64,0,'c'),(-48,12),(-34,11)]),D.lin((0,-10),(0,10),BRS['hi'],BRS['lt'],BRS['dk']),BRS['ln'],rim='#fff',rw=3.0)
    D.cut(sm([(-29,-14),(-39,-14),(-42,0),(-39,14),(-29,14),(-26,0)]),D.lin((0,-10),(0,10),LEA['lt'],LEA['dk']),LEA['ln'])
    C=sm([(22,-40,'c'),(42,-34),(56,-13),(57,9),(47,31),(26,42,'c'),(31,18),(31,-16)])
    def inner():
        for a,b in (((28,-32),(50,-24)),((30,-12),(58,-10)),((31,8),(58,8)),((30,26),(50,26))): D.line(P('M%f %fL%f %f'%(a+b)),BRS['dk'],2.2)
    D.cut(C,D.lin((26,-34),(46,36),BRS['hi'],BRS['lt'],BRS['md'],BRS['dk']),BRS['ln'],shade=BRS['sh'],rim='#fff',inner=inner,sh=(4,6))
    q=taper([(26,-36),(18,-50),(28,-64),(42,-58),(38,-48)],[9,8,7,6,3])
    D.cut(q,BRS['md'],BRS['ln'],rim=BRS['hi'],rw=3.0)
    o=D.m; D.m=o@T(27,-62)@R(-78); D.cut(sm([(0,0,'c'),(10,-10),(30,-3,'c'),(13,8)]),D.lin((0,-8),(10,8),BRS['hi'],BRS['lt'],BRS['dk']),BRS['ln'],rim='#fff',w=2.6,rw=2.4); D.m=o

def hammer(D):
    """amber: a stump with a ring face, brass hoops, resin that still drips, and a sprout that has not given up"""
    H=sm([(-66,-8),(-20,-10),(60,-9),(130,-12),(172,-14),(172,14),(130,12),(60,11),(-20,10),(-66,8)])
    def inner():
        D.line(sm([(40,-3),(90,2),(150,-4)],closed=False),BRK['sh'],2.2); D.line(sm([(50,5),(100,7),(160,4)],closed=False),BRK['hi'],1.6,opacity=.7)
    D.cut(H,D.lin((0,-12),(0,12),BRK['lt'],BRK['md'],BRK['dk']),BRK['ln'],rim=BRK['hi'],inner=inner)
    grip(D,-32,30,10)
    D.cut(sm([(-60,-15),(-76,-12),(-82,0),(-76,12),(-60,15),(-56,0)]),D.lin((0,-14),(0,14),BRS['hi'],BRS['lt'],BRS['dk']),BRS['ln'],rim='#fff',rw=3.0)
    # sprout on the upper end
    st=taper([(196,-82),(200,-104),(214,-116)],[7,5,3]); D.cut(st,GRN['md'],GRN['ln'])
    for m in (T(210,-112)@R(-60),T(206,-104)@R(-170)@S(.8)):
        o=D.m; D.m=o@m; D.cut(sm([(0,0,'c'),(12,-11),(34,-6,'c'),(16,7)]),D.lin((0,-8),(0,8),GRN['lt'],GRN['md']),GRN['ln'],rim=GRN['hi'],rw=3.0); D.m=o
    # stump
    B=sm([(160,-76),(196,-86),(234,-78),(246,-40),(250,0),(250,40),(246,76),(200,96),(152,78),(146,40),(144,0),(148,-40)])
    def inner():
        for x,a,b in ((166,-60,50),(184,-70,10),(205,-60,60),(222,-74,20),(236,-50,56)):
            D.p(taper([(x,a),(x+3,(a+b)/2),(x-2,b)],[.5,4.5,.5]),BRK['sh'],opacity=.7)
        for x,a,b in ((174,-20,60),(214,-30,40)): D.p(taper([(x,a),(x+2,(a+b)/2),(x,b)],[.5,3.5,.5]),BRK['hi'],opacity=.6)
    D.cut(B,D.lin((146,0),(250,0),BRK['lt'],BRK['md'],BRK['dk']),BRK['ln'],shade=BRK['sh'],rim=BRK['hi'],inner=inner,sh=(7,4))
    # hoops
    for y in (-54,36):
        h=P('M144 %dQ197 %d 250 %dL252 %dQ197 %d 142 %dZ'%(y-9,y+21,y-9,y+11,y+41,y+11))
        D.cut(h,D.lin((145,0),(252,0),BRS['hi'],BRS['lt'],BRS['md'],BRS['dk']),BRS['ln'],rim='#fff',rw=3.0)
        for x in (160,197,234): D.p(ell(x,y+(16 if x==197 else 9),3.6),BRS['sh'])
    # ring face, amber
    F=ell(200,80,52,21)
    D.cut(F,D.lin((150,66),(240,98),AMB['hi'],AMB['lt'],AMB['md'],AMB['dk']),AMB['ln'],rim='#fff')
    for k,c in ((.72,AMB['dk']),(.44,AMB['dk']),(.16,AMB['sh'])): D.line(ell(198,80,52*k,21*k),c,2.8,opacity=.85)
    # resin runs from the middle of the stump
    R_=sm([(172,-30),(200,-36),(226,-28),(228,-12),(218,-8),(214,10),(206,12),(202,-4),(194,-6),(190,18),(180,20),(178,-2),(168,-12)])
    D.cut(R_,D.lin((170,-36),(220,14),AMB['hi'],AMB['lt'],AMB['md'],AMB['dk']),AMB['ln'],rim='#fff',w=2.6,shade=AMB['sh'],sh=(3,3))
    D.p(ell(188,-22,6,3.6,-10),'#fff',opacity=.9)

def gatling(D):
    """red: a music box that shoots from a poppy; carried by its upper handle, wound up with a key"""
    cy=62
    # key
    for s in (-1,1):
        L=sm([(-84,cy+s*6),(-92,cy+s*24),(-112,cy+s*38),(-126,cy+s*24),(-112,cy+s*8)])
        D.line(L,BRS['ln'],15.0); D.line(L,BRS['md'],9.0); D.line(L.tr(T(-1,-1.5)),BRS['hi'],2.4)
    D.cut(sm([(-96,cy-8,.5),(-56,cy-8,.5),(-56,cy+8,.5),(-96,cy+8,.5)]),D.lin((0,cy-8),(0,cy+8),BRS['hi'],BRS['md'],BRS['dk']),BRS['ln'])
    # carrying handle
    h=sm([(-46,34),(-46,6),(-30,0),(30,0),(48,6),(50,34)],closed=False)
    D.line(h,BRS['ln'],17.0); D.line(h,BRS['md'],10.5); D.line(h.tr(T(-1,-2)),BRS['hi'],2.4)
    grip(D,-30,32,10)
    # barrels
    for k,(y,r) in enumerate(((cy-33,9),(cy+33,9),(cy-17,11),(cy+17,11),(cy,12.5))):
        D.cut(P('M50 %fL178 %fL178 %fL50 %fZ'%(y-r,y-r,y+r,y+r)),D.lin((0,y-r),(0,y+r),BRS['hi'],BRS['lt'],BRS['md'],BRS['sh']),BRS['ln'],w=2.6)
    D.cut(P('M112 %dQ126 %d 112 %dL128 %dQ142 %d 128 %dZ'%(cy-46,cy,cy+46,cy+46,cy,cy-46)),D.lin((0,cy-46),(0,cy+46),RED['lt'],RED['md'],RED['dk']),RED['ln'],rim=RED['hi'])
    # poppy
    def fl(a,r): t=math.radians(a); return (186+r*.46*math.cos(t), cy+r*math.sin(t))
    for a in (180,232,128,284,76,335,25):
        p=sm([fl(a-33,24),fl(a-34,62),fl(a-14,86),(*fl(a,80),.7),fl(a+14,86),fl(a+34,62),fl(a+33,24),fl(a,10)])
        D.cut(p,D.lin((150,cy-70),(210,cy+70),RED['hi'],RED['lt'],RED['md'],RED['dk']),RED['ln'],rim='#FFC9B4',shade=RED['sh'],sh=(3,4),so=.4,w=2.8)
    D.cut(ell(190,cy,21,45),D.lin((172,cy-36),(208,cy+36),BRS['hi'],BRS['lt'],BRS['md'],BRS['dk']),BRS['ln'],rim='#fff')
    for i in range(6):
        t=math.radians(60*i+30); D.p(ell(190+12.4*math.cos(t),cy+27.5*math.sin(t),5.4,9.8),'#4E0826')
    D.p(ell(190,cy,4.4,8),RED['md'])
    # drum
    B=sm([(-52,20,.6),(6,13),(62,20,.6),(72,cy),(62,104,.6),(6,111),(-52,104,.6),(-62,cy)])
    D.cut(B,D.lin((0,14),(0,110),RED['lt'],RED['md'],RED['dk']),RED['ln'],shade=RED['sh'],rim=RED['hi'],rw=5.0)
    D.cut(P('M-58 17Q-72 %d -58 107L-42 109Q-56 %d -42 15Z'%(cy,cy)),D.lin((0,14),(0,110),BRS['hi'],BRS['lt'],BRS['md'],BRS['dk']),BRS['ln'],rim='#fff',rw=3.0)
    D.cut(P('M54 15Q70 %d 54 109L70 107Q86 %d 70 17Z'%(cy,cy)),D.lin((0,14),(0,110),BRS['hi'],BRS['lt'],BRS['md'],BRS['dk']),BRS['ln'],rim='#fff',rw=3.0)
    # window with a cog
    D.p(ell(4,cy,34),RED['sh'])
    g=[]
    for i in range(8):
        a=i*45+10
        for da,r in ((-13,20),(-9,29),(9,29),(13,20)):
            t=math.radians(a+da); g.append((4+r*math.cos(t),cy+r*math.sin(t),'c'))
    D.cut(sm(g),D.lin((-16,40),(26,86),BRS['hi'],BRS['lt'],BRS['md'],BRS['dk']),BRS['ln'],rim='#fff',w=2.4,rw=3.0)
    D.cut(ell(4,cy,8),RED['md'],BRS['ln'],w=2.4)
    D.line(ell(4,cy,35),BRS['ln'],9.0); D.line(ell(4,cy,35),BRS['lt'],4.6)

def spear(D):
    """green: a living shaft and one great leaf that learned to cut"""
    sh_=taper([(-150,4),(-90,-4),(-30,1),(40,-1),(110,3),(150,0)],[10,16,17,17,17,18])
    D.cut(sh_,D.lin((0,-8),(0,8),BRK['hi'],BRK['lt'],BRK['md'],BRK['dk']),BRK['ln'],rim=BRK['hi'],rw=3.0)
    D.cut(sm([(-146,-8),(-160,-8),(-186,4,'c'),(-160,14),(-146,14)]),D.lin((0,-8),(0,14),BRS['hi'],BRS['lt'],BRS['dk']),BRS['ln'],rim='#fff',rw=3.0)
    o0=D.m; D.m=o0@T(-28,0)
    # vine around the shaft
    v=sm([(66,-12),(84,-11),(104,14),(126,-10),(146,12)],closed=False)
    D.line(v,GRN['ln'],10.5); D.line(v,GRN['lt'],5.4)
    B=sm([(168,-12,'c'),(184,-34),(222,-44),(272,-30),(334,2,'c',-.02),(276,28),(224,42),(186,34),(168,12,'c'),(178,0)])
    def inner():
        D.p(sm([(160,0,'c'),(240,2),(340,2,'c'),(300,60,'c'),(160,60,'c')]),GRN['dk'],opacity=.6)
        D.p(taper([(172,0),(240,1),(322,2)],[8,6,.8]),GRN['hi'])
        for x in (196,222,248,272):
            D.p(taper([(x,0),(x+12,-14),(x+26,-24)],[4,3.4,.5]),GRN['hi'],opacity=.85); D.p(taper([(x,2),(x+12,14),(x+26,23)],[4,3.4,.5]),GRN['hi'],opacity=.6)
    D.cut(B,D.lin((190,-40),(260,40),GRN['hi'],GRN['lt'],GRN['md']),GRN['ln'],shade=GRN['sh'],rim='#fff',inner=inner,sh=(4,5))
    # two young leaves as a crossguard
    for m in (T(160,-4)@R(-118),T(160,4)@R(122)):
        o=D.m; D.m=o@m; D.cut(sm([(-4,0,'c'),(16,-13),(46,-4,'c'),(18,11)]),D.lin((0,-10),(0,10),GRN['lt'],GRN['md'],GRN['dk']),GRN['ln'],rim=GRN['hi'],rw=3.0,inner=lambda:D.line(P('M0 0L34 -2'),GRN['hi'],2.0)); D.m=o
    D.cut(sm([(150,-13,.5),(172,-14,.5),(176,0),(172,14,.5),(150,13,.5),(153,0)]),D.lin((0,-14),(0,14),BRS['hi'],BRS['lt'],BRS['dk']),BRS['ln'],rim='#fff',rw=3.0)
    D.m=o0; grip(D,-30,28,10.5,LEA)

def crossbow(D):
    """blue: its arms are the wings of a swallow"""
    # string
    s=P('M74 -116L18 0L74 116'); D.line(s,BLU['ln'],5.0); D.line(s,'#F4F8FF',2.4)
    # wings
    for f_ in (-1,1):
        o=D.m; D.m=o@S(1,f_)
        W=sm([(112,-6,'c'),(138,-30),(140,-66),(116,-104),(66,-132,'c',-.1),(88,-104,'c',.12),(62,-104,'c',-.1),(90,-80,'c',.12),(70,-74,'c',-.1),(98,-54,'c',.12),(84,-40,'c',-.1),(100,-20),(100,-6,'c')])
        def inner():
            D.p(taper([(118,-14),(124,-50),(106,-90),(78,-122)],[5,6,5,.5]),BLU['hi'],opacity=.9)
            for a,b,c in (((112,-66),(98,-76),(78,-76)),((106,-88),(92,-98),(74,-103)),((114,-44),(104,-50),(90,-44))): D.p(taper([a,b,c],[3.5,3,.5]),BLU['sh'],opacity=.8)
        D.cut(W,D.lin((130,-20),(80,-120),BLU['lt'],BLU['md'],BLU['dk']),BLU['ln'],shade=BLU['sh'],rim=BLU['hi'],inner=inner,sh=(4,5))
        D.m=o
    # stock
    S_=sm([(-86,-15,.6),(-56,-16),(-30,-9),(26,-9),(50,-14),(112,-13),(134,0),(112,13),(50,14),(26,9),(-30,9),(-56,22),(-88,26,.6),(-94,4)])
    D.cut(S_,D.lin((0,-16),(0,22),BRK['hi'],BRK['lt'],BRK['md'],BRK['dk']),BRK['ln'],shade=BRK['sh'],rim=BRK['hi'],sh=(3,5))
    D.cut(sm([(-96,-17,.5),(-82,-18,.5),(-78,4),(-82,28,.5),(-98,28,.5),(-101,4)]),D.lin((0,-16),(0,26),BRS['hi'],BRS['lt'],BRS['dk']),BRS['ln'],rim='#fff',rw=3.0)
    grip(D,-28,24,9.5)
    # bolt
    D.cut(P('M20 -3.5L168 -3.5L168 3.5L20 3.5Z'),D.lin((0,-4),(0,4),CRM['hi'],CRM['dk']),BRK['ln'],w=2.4)
    for f_ in (-1,1): D.cut(sm([(22,f_*3,'c'),(16,f_*13,'c'),(40,f_*13,'c'),(50,f_*3,'c')]),BLU['lt'],BLU['ln'],w=2.4)
    def inner():
        D.p(P('M154 0L174 0L218 0L172 22Z'),BLU['md'],opacity=.75); D.p(P('M174 -5L216 0L174 5Z'),'#fff',opacity=.7)
    D.cut(P('M150 0L172 -21L220 0L172 21Z'),D.lin((160,-14),(190,14),'#FFFFFF',BLU['hi'],BLU['lt']),BLU['ln'],rim='#fff',inner=inner)
    # brass heart of the bow
    D.cut(sm([(98,-17,.6),(116,-19),(130,0),(116,19),(98,17,.6),(93,0)]),D.lin((95,-16),(124,16),BRS['hi'],BRS['lt'],BRS['md'],BRS['dk']),BRS['ln'],rim='#fff')
    D.cut(ell(111,0,8.5),D.lin((104,-8),(118,8),'#fff',BLU['lt'],BLU['dk']),BRS['ln'],w=2.0)

def shan(D):
    """rose: a fan of seven petals, each with an edge"""
    # tassel
    t=sm([(-22,4),(-40,18),(-44,40)],closed=False); D.line(t,ROS['ln'],7.0); D.line(t,ROS['lt'],3.4)
    D.cut(sm([(-50,40),(-38,40),(-32,74,'c'),(-40,68,'c'),(-46,78,'c'),(-50,68,'c'),(-58,72,'c')]),D.lin((0,40),(0,76),ROS['lt'],ROS['dk']),ROS['ln'],rim=ROS['hi'],rw=3.0)
    D.cut(ell(-44,40,8),D.lin((-50,34),(-38,46),BRS['hi'],BRS['dk']),BRS['ln'],w=2.4)
    n=7; sp=132
    o=D.m
    for i in range(n):
        a=-sp/2+sp*i/(n-1)
        D.m=o@T(-14,0)@R(a)
        # steel tip, petal, rib
        D.cut(sm([(158,-24,'c'),(184,-16),(222,0,'c'),(184,16),(158,24,'c')]),D.lin((170,-14),(196,14),'#fff',STL['lt'],STL['dk']),STL['ln'],w=2.6)
        L=sm([(24,-4,'c'),(90,-20),(150,-31),(178,-17),(184,0),(178,17),(150,31),(90,20),(24,4,'c')])
        def inner():
            D.p(sm([(128,-50,'c'),(138,-20),(132,0),(138,20),(128,50,'c'),(210,50,'c'),(210,-50,'c')]),ROS['hi'],opacity=.9)
            for y in (-13,0,13): D.p(ell(150-abs(y)*.35,y,3.6),ROS['md'])
            D.p(sm([(20,-20,'c'),(64,-16),(70,0),(64,16),(20,20,'c')]),ROS['dk'],opacity=.8)
        D.cut(L,D.lin((30,0),(180,0),ROS['dk'],ROS['md'],ROS['lt']),ROS['ln'],rim='#fff',inner=inner,shade=ROS['sh'],sh=(4,5),so=.5,w=2.6,rw=3.0)
        D.cut(taper([(0,0),(80,0),(150,0)],[9,6.5,2]),D.lin((0,0),(150,0),BRS['lt'],BRS['hi']),BRS['ln'],w=1.8)
    D.m=o
    # guard sticks together form the handle
    D.cut(sm([(-34,-10,.7),(10,-11),(34,-8,.6),(34,8,.6),(10,11),(-34,10,.7),(-40,0)]),D.lin((0,-11),(0,11),BRS['hi'],BRS['lt'],BRS['md'],BRS['dk']),BRS['ln'],rim='#fff',rw=3.0)
    D.cut(ell(-24,0,5.5),ROS['md'],BRS['ln'],w=2.0)

# drawing, angle in the icon, angle in the idle hand, size
ALL=dict(rapier=(rapier,-45,-14,1),hammer=(hammer,-52,-48,1.2),gatling=(gatling,-26,-4,1.08),spear=(spear,-45,-12,1),crossbow=(crossbow,-38,-8,1.22),shan=(shan,-50,-26,1.05))

# The main material of each weapon, and what replaces it in the grades C to SSS.
MAIN=dict(rapier=[STL],hammer=[AMB,BRK],gatling=[RED],spear=[GRN],crossbow=[BLU],shan=[ROS])
GRADES=[dict(hi='#F6F1E4',lt='#D6D2C6',md='#ABA9A6',dk='#82838E',sh='#626478',ln='#3C3C56'),GRN,BLU,
        dict(hi='#F5E2FF',lt='#C9A0FA',md='#A06CEC',dk='#7645C8',sh='#56309E',ln='#341A6B'),
        dict(hi='#FFFBD6',lt='#FFE46E',md='#FFC22E',dk='#E8901A',sh='#B45F12',ln='#70340C'),
        dict(hi='#FFE9B8',lt='#FF9A7A',md='#FA5478',dk='#D42468',sh='#A01458',ln='#620A40')]

def in_grade(svg,materials,grade):
    swap={material[tone]:grade[tone] for material in materials for tone in material if material[tone]!='#FFFFFF'}
    return re.sub('#[0-9A-F]{6}',lambda colour:swap.get(colour[0],colour[0]),svg)

def build():
    for n,(fn,aim,hold,k) in ALL.items():
        D=Doc(R(aim)@S(k)); D.pre=n+'-'
        D.open(n); fn(D); D.close()
        # fit a square around the drawing
        xs=[];ys=[]
        for l in D.out:
            if ' d="' not in l: continue
            if 'M-2000' in l: continue
            v=list(map(float,re.findall(r'-?\d+\.?\d*',re.search(r' d="([^"]*)"',l).group(1))))
            xs+=v[::2]; ys+=v[1::2]
        x0,x1,y0,y1=min(xs)-5,max(xs)+5,min(ys)-5,max(ys)+5
        s=max(x1-x0,y1-y0)*1.04; cx,cy=(x0+x1)/2,(y0+y1)/2
        svg=D.svg((round(cx-s/2),round(cy-s/2),round(s),round(s)),' data-pivot="0,0" data-aim="%d" data-hold="%d"'%(aim,hold))
        output.write('figures/hero/weapon_'+n,svg)
        for rarity,grade in enumerate(GRADES,1):
            output.write(f'figures/hero/weapons/{n}_{rarity}',in_grade(svg,MAIN[n],grade))
